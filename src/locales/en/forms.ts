import { shortName } from '../markup';

export const forms = {
  // Evidence camera
  permissionsMessage:
    'Quorvi needs to access your camera, photos and GPS location. Please go to settings and provide permissions. This is critical so we can evaluate that your tasks are done in the right location. Enabling camera access and GPS locations doesn’t consume your data!',
  givePermissions: 'Allow permissions',
  takePhoto: 'Take photo',
  discardPhoto: 'Discard photo',
  flipCamera: 'Switch camera',
  pictureNotSaved:
    'We could not save the picture. Make sure that your phone has space left, and try again.',
  allowInBrowserSettings: 'Allow it in this site’s settings, next to its address in the browser.',
  locationDisabled:
    'We need your location in order to use the camera. You need to activate your GPS in your phone.',

  // Photos and signatures
  cameraPhoto: 'Take photo',
  galleryPhoto: 'Choose from gallery',
  sign_here: 'Sign here',
  invalid_location_title: 'Your location\nis not correct',
  invalid_location_copy:
    "We detect that you are not at the customer's location, this may mark the order as undelivered. Do you want to continue?",
  sign_without_location: 'If you continue without it, the order may be marked as undelivered.',
  nextScreen: 'Next',

  // Validation errors
  validationRequired: 'This field is required',
  validationNumber: 'This field must be a number',
  validationNumberInteger: 'This field must be an integer',
  validationNumberPositive: 'This field must be a positive number',
  validationArrayEmpty: 'This field must not be empty',
  validationArrayMax: 'This field has too many items (maximum: {0})',
  validationStringEmpty: 'This field must not be empty',
  validationStringMax: 'This text is too long (maximum length: {0})',
  validationStringMin: 'This text is too short (minimum length: {0})',
  youNeedToEnterA: 'You need to enter a',

  // Products of an order
  addProductWithoutStockCopy: 'Please confirm the number of items before to continue',
  addProductNotAvailableCopy:
    'If you continue you will add the product that is marked as pending... Do you want to continue?',
  picking_product_qty_warning:
    'Product will be added to Not Available to call customer and see what to add instead',
  confirmation: 'Confirmation',
  get_weight_from_scale: 'Get weight from scale',
  messageMovedProductToPendingList: (name: string) => `${shortName(name)} added to <b>Pending</b>`,
  messageDeletedProduct: (name: string) => `${shortName(name)} was <b>removed.</b>`,
  messageUpdatedProduct: (name: string) => `${shortName(name)} was <b>updated.</b>`,
  scannerMessageProductAddedSuccess: (name: string) => `${shortName(name)} <b>Added to Cart</b>`,
  replacementRemovedAndRestoredOriginal:
    'The replacement has been removed and the original product restored.',

  // Loading and submission
  errorDescription: 'It looks like there was an error loading this screen.',
  errorRetry: 'Try again',
  incorrectForm: 'There was an issue starting this task',
  questCompleted: 'Completed!',
  rewardAvailable: 'Reward will be available in max 96 working hours',
  you_have_already_submitted_this_task_previously:
    'you have already submitted this task previously',
  next_delivery: 'Next delivery',
  tasks_group_completed: 'Tasks group completed',
  please_correct_submission:
    'You have not made corrections to your task, please correct the fields so that it is not rejected.',
};
