/*
 * Tests the choice of a worker's first screen as a table of cases. Each row states only how it
 * differs from a default worker and a default context; the test merges these, calls
 * `destinationOf` and reduces the result to a short string for comparison.
 */
import { type RoutingContext, destinationOf, type RoutedWorker } from './signupRoutes';

/**
 * A newcomer with a name and a municipality. Rows blank one of them to land on an earlier step:
 * without a name, Mexico gets the welcome step and Colombia the first step.
 */
const worker = {
  userId: '7',
  userTypeId: 1,
  status: 'created',
  country: 'MX',
  name: 'Ana',
  municipality: 'Centro',
};
/**
 * On Android a car leads through schooling, documents and training in turn, whereas on iOS the
 * same worker gets the second sign-up step.
 */
const car = { vehicle: { type: 'car' } };
const revamp = { hasNewOnboarding: true };
/**
 * The table turns store selection on only together with the new onboarding.
 */
const phase3 = { hasNewOnboarding: true, hasStoreSelection: true };
/**
 * Being active does not send this user type straight to the app: that also takes a check-in, and
 * otherwise the result is `training`.
 */
const trainee = { userTypeId: 163, status: 'active' };

/**
 * Title, changes to the worker, changes to the context, and the expected route followed by the
 * names of its params.
 */
const cases: [string, RoutedWorker, Partial<RoutingContext>, string][] = [
  ['active', { status: 'active' }, {}, 'App'],
  ['active without an id', { status: 'active', userId: '' }, {}, 'AuthStack'],
  ['any other status', { status: 'paused' }, {}, 'App resetNav'],
  ['nothing known, Mexico', { name: '' }, {}, 'SignupWelcomeStepScreen resetNav'],
  ['nothing known, Colombia', { name: '', country: 'CO' }, {}, 'SignupStep1Screen'],
  [
    'data from elsewhere',
    { origin: 'CRM', birthday: 'null' },
    {},
    'SignupWelcomeStepScreen resetNav',
  ],
  ['no municipality, by bike', { municipality: '' }, {}, 'SignupStep2Screen resetNav'],
  [
    'a car, no schooling',
    { municipality: '', shopperDetails: car },
    {},
    'SignupInfoStepScreen resetNav',
  ],
  [
    'a car, on an iPhone',
    { municipality: '', shopperDetails: car },
    { isAndroid: false },
    'SignupStep2Screen resetNav',
  ],
  [
    'a car, no documents',
    { municipality: '', shopperDetails: { ...car, academicLevel: '1' } },
    {},
    'SignupPicturesStepScreen resetNav',
  ],
  [
    'a car and documents',
    {
      municipality: '',
      shopperDetails: { ...car, academicLevel: '1', document: { frontSideId: 'a' } },
    },
    {},
    'SignupTrainingStepScreen resetNav',
  ],
  ['a shopper without a vehicle', { userType: 'SHOPPER' }, {}, 'SignupStep3Screen resetNav'],
  [
    'a shopper with one',
    { userType: 'SHOPPER', shopperDetails: car },
    {},
    'SignupStep3Screen resetNav',
  ],
  ['new onboarding, no name', { name: '' }, revamp, 'GreetingScreen'],
  ['new onboarding', {}, revamp, 'KnowYourCostumerScreen'],
  ['store selection, no document', {}, phase3, 'KnowYourCostumerScreen'],
  [
    'store selection, a document without photos',
    { shopperDetails: { document: { documentNumber: '1', frontSideId: null } } },
    phase3,
    'KnowYourCostumerScreen',
  ],
  [
    'store selection',
    { shopperDetails: { document: { frontSideId: 'a' } } },
    phase3,
    'StoreSelectionScreen',
  ],
  [
    'all trainings done',
    {
      settings: { trainingStatus: 'Trainings completed' },
      shopperDetails: { document: { frontSideId: 'a' } },
    },
    phase3,
    'FinishOnboardingScreen',
  ],
  ['a trainee at the store', trainee, { isCheckedIn: true }, 'App'],
  ['a trainee elsewhere', trainee, {}, 'training'],
  [
    'a trainee who is done, by a report sent just now',
    { ...trainee, settings: { trainingStatus: 'IN_STORE' } },
    { hasResumedTraining: true, isCheckedIn: true },
    'SignupTrainingStepScreen finishedTraining',
  ],
  [
    'a trainee who is done',
    { ...trainee, settings: { trainingStatus: 'SUBMITTED_TASK' } },
    {},
    'SignupTrainingStepScreen finishedTraining',
  ],
];

test.each(cases)('%s', (_, differences, context, expected) => {
  // The merge is shallow, so a row that sets `shopperDetails` or `settings` must give the whole
  // object. That is why rows spread `car` into it.
  const destination = destinationOf(
    { ...worker, ...differences },
    {
      hasResumedTraining: false,
      isCheckedIn: false,
      hasNewOnboarding: false,
      hasStoreSelection: false,
      isAndroid: true,
      ...context,
    },
  );
  // `training` is a bare string that the caller resolves to a route later. Other results become
  // the route and its param names, such as `App resetNav`, so the values of params are not
  // compared.
  const actual =
    destination === 'training'
      ? destination
      : [destination.route, ...Object.keys(destination.params ?? {})].join(' ');
  expect(actual).toBe(expected);
});
