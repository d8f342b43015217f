/*
 * Checks the amount helpers with plain products, and the views by rendering them and pressing
 * their texts and buttons. The cases sit on the limits where the result changes: 10 and 11 in
 * stock, 80 and 81 characters in a name, a stock of 0 and an unknown one.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { componentStrings as texts } from '@/locales';
import { type OrderProduct } from '@/model/Product';
import { tokens } from '@/theme/tokens';
import { ShopperMenu } from '../orders/ShopperMenu';
import { PickingProduct } from './PickingProduct';
import { PickingProductHeader } from './PickingProductHeader';
import { PickingProductScannerHeader } from './PickingProductScannerHeader';
import { getColorByQuantity, getProductQuantity, getProductUnit } from './productAmounts';

const { negative, warning, positive } = tokens.qo.color;

// The rows follow the order of precedence: cart, then pieces, then ordered quantity. 1.23456 is
// rounded to four decimals, and a cart amount of 0 counts as nothing in the cart, so the ordered 2
// stands.
test.each<[Partial<OrderProduct>, number]>([
  [{ quantity: 1.23456 }, 1.2346],
  [{ quantity: 2, alternative_quantity: 3 }, 3],
  [{ quantity: 1, inCartQuantity: 0.5 }, 0.5],
  [{ quantity: 2, inCartQuantity: 0 }, 2],
])('the amount of %j is %s', (product, amount) => {
  expect(getProductQuantity({ id: 'A', ...product })).toBe(amount);
});

test('a product ordered in pieces shows its weight unit once it is weighed', () => {
  const avocados = { id: 'A', alternative_quantity: 4, attributes: { units: 'KGM' } };
  expect(getProductUnit(avocados)).toBe(texts.units);
  // With 0.8 in the cart the four pieces no longer matter, so the unit comes from the attributes.
  expect(getProductUnit({ ...avocados, inCartQuantity: 0.8 })).toBe('KGM');
});

test('a stock is red at none, amber up to ten and green above', () => {
  expect([undefined, 0, 10, 11].map(getColorByQuantity)).toEqual([
    negative.x700,
    negative.x700,
    warning.x700,
    positive.x700,
  ]);
});

test('the out-of-stock warning replaces the stock and opens its notice, not the product', () => {
  const onPress = jest.fn();
  // The product has no stock on purpose: a stock label would then read as out of stock, so its
  // absence shows that the warning took its place.
  render(
    <PickingProduct
      product={{ id: 'A', possibleOutOfStock: true }}
      showStock
      onPressHandler={onPress}
    />,
  );
  expect(screen.queryByText(texts.outStock)).toBeNull();
  fireEvent.press(screen.getByText(texts.possibleOutOfStock));
  fireEvent.press(screen.getByText(texts.gotIt));
  // Closing the notice must remove it, and neither press may reach the product's handler.
  expect(screen.queryByText(texts.gotIt)).toBeNull();
  expect(onPress).not.toHaveBeenCalled();
});

test('the scanner shows no stock until it is known', () => {
  render(<PickingProductScannerHeader product={{ id: 'A' }} />);
  expect(screen.queryByText(texts.outStock)).toBeNull();
  // The same header is rendered again, now with a stock of 0, which is a known value and must be
  // shown.
  screen.rerender(<PickingProductScannerHeader product={{ id: 'A', stock: 0 }} />);
  expect(screen.getByText(texts.outStock)).toBeTruthy();
});

test('a name of more than 80 characters can be expanded', () => {
  // Exactly at the limit, so there is no link yet; one more character brings it up.
  const name = 'a'.repeat(80);
  render(<PickingProductHeader product={{ id: 'A', name }} />);
  expect(screen.queryByText(texts.showAllText)).toBeNull();
  screen.rerender(<PickingProductHeader product={{ id: 'A', name: `${name}b` }} />);
  // The text must match in full, so this finds the name cut to 80 characters, without the final b.
  expect(screen.getByText(name)).toBeTruthy();
  fireEvent.press(screen.getByText(texts.showAllText));
  expect(screen.getByText(`${name}b`)).toBeTruthy();
});

test('the order drawer shows only the actions that are switched on', () => {
  const reported: string[] = [];
  const pressAll = (props: object) => {
    render(<ShopperMenu {...props} onPressHandler={({ type }) => reported.push(type)} />);
    screen.getAllByRole('button').forEach((button) => fireEvent.press(button));
    // Returns what was reported and empties the list, so the next call starts afresh.
    return reported.splice(0);
  };
  // The order counts as well as the content, since the buttons are pressed from first to last.
  expect(pressAll({})).toEqual(['CANCEL', 'CALL_CLIENT', 'HELP_CENTER']);
  expect(
    pressAll({
      hideCancel: true,
      withReportProblem: true,
      withNavigation: true,
      showCartaPorteLabel: true,
    }),
  ).toEqual(['REPORT_PROBLEM', 'CALL_CLIENT', 'NAVIGATION', 'HELP_CENTER']);
});
