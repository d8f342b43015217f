import { fireEvent, screen } from '@testing-library/react-native';
import { strings } from '@/locales';
import { renderScreen } from '@/testing';
import { startDeliveries } from '@/testing/deliveries';
import { DeliverySummary } from './DeliverySummary';

it.each([
  ['hands in a delivered order first', null, 'FormFooter'],
  ['closes the returns once all others are handed in', 1, 'FormPickingReviewOrders'],
])('after a return it %s', async (_, submissionTimestamp, route) => {
  const { params, orders } = startDeliveries(2);
  const [delivered, returned] = orders;
  const { currentRoute } = await renderScreen(DeliverySummary, 'FormDeliverySummary', params, {
    records: {
      [delivered.id]: {
        isReady: true,
        delivered: true,
        localState: 'DELIVERED',
        submissionTimestamp,
      },
      [returned.id]: { isReady: true, delivered: false, atStoreToReturn: true },
    },
  });
  fireEvent.press(screen.getByText(strings.continue));
  expect(currentRoute()).toMatchObject({ name: route, params: { quest: { id: delivered.id } } });
});
