/*
 * Lays out the picking components in their main states, together with delivery points, navigation
 * options and the shopper menu. Three product objects feed the picking samples: the second and
 * third are spread from the first, and single samples override a field or two inline. There is no
 * state, and product handlers do nothing. The navigation options are the exception, since choosing
 * one leaves the full-screen sample.
 */
import { StyleSheet, View } from 'react-native';
import { DeliveryPoints } from '@/app-components/orders/DeliveryPoints';
import { NavigationOptions } from '@/app-components/orders/NavigationOptions';
import { ShopperMenu } from '@/app-components/orders/ShopperMenu';
import { PickingHeader } from '@/app-components/picking/PickingHeader';
import { PickingProduct } from '@/app-components/picking/PickingProduct';
import { PickingProductDeleted } from '@/app-components/picking/PickingProductDeleted';
import { PickingProductHeader } from '@/app-components/picking/PickingProductHeader';
import { PickingProductReplaced } from '@/app-components/picking/PickingProductReplaced';
import { PickingProductScannerHeader } from '@/app-components/picking/PickingProductScannerHeader';
import { type OrderProduct } from '@/model/Product';
import { color } from '@/theme';
import { FullScreenSample } from './FullScreenSample';
import { Sample } from './Sample';

/**
 * Base for the other two products, so a field added here reaches them unless they override it. It
 * is sold by the piece, and `id`, `sku` and `upc` hold the same code.
 */
const milk: OrderProduct = {
  id: '7501055363513',
  sku: '7501055363513',
  name: 'Leche entera 1 L',
  quantity: 3,
  aisle: '7',
  stock: 12,
  color: color.Orders[0],
  attributes: { units: 'PZ', suggested_price: 27.5, department: 'Lácteos', upc: '7501055363513' },
};

/**
 * A product sold by weight: 0.8 in KGM, with an alternative quantity of 4 and no stock. The spread
 * is shallow, so `attributes` replaces the whole object of the milk and must be complete. `id`
 * isn't overridden, so it equals the milk's; tell the two apart by `sku`.
 */
const avocado: OrderProduct = {
  ...milk,
  sku: '4046',
  name: 'Aguacate hass',
  quantity: 0.8,
  alternative_quantity: 4,
  stock: 0,
  color: color.Orders[1],
  attributes: { units: 'KGM', suggested_price: 79, department: 'Frutas', upc: '4046' },
};

/**
 * Linked to the milk twice, by `parentId` and by `replacingTo`. It keeps the milk's quantity,
 * price and codes, so in the replaced sample the two products differ in name and replacement
 * fields alone.
 */
const replacement: OrderProduct = {
  ...milk,
  name: 'Leche deslactosada light ultrapasteurizada con vitaminas A y D, envase de cartón de un litro',
  parentId: milk.id,
  replacingTo: milk.sku,
  replacementState: 'CUSTOMER_ACCEPTED',
};

/**
 * Stands in for the restore and delete handlers, so pressing those controls changes nothing in the
 * samples.
 */
const noop = () => {};

export function PickingSamples() {
  // Inline spreads make copies, so a change such as `stock: 4` for the scanner header leaves the
  // shared milk at 12. Stock is requested for the avocado as well, which covers the zero case. The
  // second picking header differs from the first in having a delete handler. The menu has its
  // optional sections switched on together, so it shows its longest form.
  return (
    <>
      <Sample name="PickingProduct" bare>
        <PickingProduct product={{ ...milk, productState: 'IN_CART' }} showStock />
        <PickingProduct product={avocado} showStock showArrow={false} />
        <PickingProduct product={{ ...milk, possibleOutOfStock: true }} />
        <PickingProduct product={{ ...milk, isNewProduct: true }} />
      </Sample>
      <Sample name="PickingProductReplaced, PickingProductDeleted" bare>
        <PickingProductReplaced product={replacement} originalProduct={milk} />
        <PickingProductDeleted product={milk} onRestoreProduct={noop} />
      </Sample>
      <Sample name="PickingProductHeader, PickingProductScannerHeader" bare>
        <PickingProductHeader product={replacement} showStock />
        <PickingProductScannerHeader product={{ ...milk, stock: 4 }} />
      </Sample>
      <Sample name="PickingHeader" bare>
        <PickingHeader product={milk} showStock />
        <PickingHeader product={avocado} showStock onDeleteHandler={noop} />
      </Sample>
      <Sample name="DeliveryPoints" bare>
        <DeliveryPoints
          pickingPoint="Mercado Solana Roma"
          deliveryPoint="Orizaba 101, Roma Norte"
          maxDeliveryTime="14:30"
        />
      </Sample>
      <FullScreenSample name="NavigationOptions">
        {(leave) => <NavigationOptions onPressHandler={leave} />}
      </FullScreenSample>
      <Sample name="ShopperMenu">
        <View style={styles.drawer}>
          <ShopperMenu
            containerStyle={styles.panel}
            tags={[{ name: 'Frágil', variant: 'warning', icon: 'Alert', priority: 1 }]}
            orderId="SOL-501"
            requestID="2-order-501"
            showOrderResume
            paymentMethod="Pagado en línea"
            deliveryWindow="14:00 - 15:00"
            showCartaPorteLabel
            cartaPorteLabel="Carta porte"
            withReportProblem
            clientName="Lucía Herrera"
            comments="Por favor, jitomates maduros"
            addressTag="positive"
            clientAddress="Orizaba 101, Roma Norte"
            addressComments="Portón verde, tocar el timbre 2"
            withWrongAddress
            withNavigation
            withScan
            withOrderSummary
            helCenterTitle="¿Necesitas ayuda?"
            helCenterCTA="Contactar a soporte"
            appVersion="v1.0.0"
          />
        </View>
      </Sample>
    </>
  );
}

/**
 * The menu sits in a box 280 wide. `panel` goes to it as `containerStyle` and asks for a height
 * that follows its content.
 */
const styles = StyleSheet.create({ drawer: { width: 280 }, panel: { height: 'auto' } });
