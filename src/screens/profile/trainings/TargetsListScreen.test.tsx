/*
 * Walks through the list of brands from a failed load, by way of a refresh and a search, to the
 * courses of one brand.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { strings } from '@/locales';
import { alerts, backend, renderScreen } from '@/testing';
import { TargetsListScreen } from './TargetsListScreen';

test('after a failed load, a refresh lists the brands and the search finds one', async () => {
  // The outage lasts for one request, so the first load fails and the refresh succeeds.
  backend.world.outages.push({ path: '/training/targets', answer: 500, times: 1 });
  const { currentRoute } = await renderScreen(TargetsListScreen, 'TargetsListScreen', undefined);
  await waitFor(() => expect(alerts).toHaveBeenCalledWith('', expect.stringContaining('TraceId')));
  // A failure must not look like an empty catalogue.
  expect(screen.queryByText(strings.no_courses_available)).toBeNull();

  // The screen publishes its reload function as a route param, and the test calls it from there.
  act((currentRoute()?.params as { refresh: () => void }).refresh);
  await screen.findByText('Bellvo');
  // Capitals are typed on purpose: the field lower-cases them and the search lower-cases the
  // names, so 'NUB' finds 'Café Nublar'.
  fireEvent.changeText(screen.getByLabelText(strings.search_by_brand), 'NUB');
  expect(screen.queryByText('Bellvo')).toBeNull();
  fireEvent.press(screen.getByText('Café Nublar'));
  expect(currentRoute()).toMatchObject({
    name: 'TrainingsListScreen',
    params: { brandId: 201, product: 'Café Nublar' },
  });
});
