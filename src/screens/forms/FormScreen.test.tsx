import { fireEvent, screen } from '@testing-library/react-native';
import { strings } from '@/locales';
import { backend, renderScreen } from '@/testing';
import { FormScreen } from './FormScreen';

test('a notification for another task replaces the open task', async () => {
  // The failure page names its task.
  backend.world.outages.push({ path: '/form-schemas', answer: 500 });
  const paramsOf = (id: string) => {
    const quest = backend.world.tasks.getOrThrow(id);
    return { quest, batchedQuests: [quest] };
  };
  const { stack, navigate } = await renderScreen(FormScreen, 'FormScreen', paramsOf('1-audit'), {
    from: 'FormFooter',
  });
  await screen.findByText('ID: 1-audit');
  expect(stack()).toEqual(['FormScreen']);

  await navigate('FormScreen', paramsOf('1-shelf'));
  await screen.findByText('ID: 1-shelf');
});

test.each(['', 'OK', { message: 'OK' }])('the schema %j is not taken for a form', async (body) => {
  backend.world.outages.push({ path: '/form-schemas', answer: 200, body, times: 1 });
  const quest = backend.world.tasks.getOrThrow('1-audit');
  const { stack } = await renderScreen(FormScreen, 'FormScreen', { quest, batchedQuests: [quest] });
  await screen.findByText(strings.incorrectForm, { exact: false });
  expect(stack()).toEqual(['FormScreen']);

  fireEvent.press(screen.getByText('Intentar de nuevo'));
  await screen.findByTestId('forms-nextButton');
});
