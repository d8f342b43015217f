/*
 * Shows product lists, product headers, progress bars and order chips. The list is interactive:
 * pressing a product marks it closed in local state, and editing or submitting clears the marks.
 * One progress bar runs on a timer while the others are fixed at partial, full and failed. The
 * headers and chips are static.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { OrderChip } from '@/app-components/orders/OrderChip';
import { BrandHeader } from '@/app-components/products/BrandHeader';
import { ProductHeader } from '@/app-components/products/ProductHeader';
import { ProductList } from '@/app-components/products/ProductList';
import { ProgressBar } from '@/app-components/products/ProgressBar';
import { PRODUCT_STATUS } from '@/model/Submission';
import { color, image, tokens } from '@/theme';
import { Sample } from './Sample';

/**
 * The products carry no status; the closed marks live in `done`, keyed by these ids.
 */
const products = [
  { id: '1', name: 'Leche entera 1 L', sku: '7501055363513' },
  { id: '2', name: 'Detergente líquido para ropa de color, botella de 4.65 litros', sku: '750100' },
];

/**
 * Keeps the timer in its own component, so a tick renders this bar again and not the whole page of
 * samples.
 */
function Uploading() {
  const [progress, setProgress] = useState(0);
  useEffect(() => {
    // Counts 0 to 5 and then starts over, since (5 + 1) % 6 is 0; a full round takes 12 seconds.
    // The modulus is one more than `total`, so change them together or the bar never gets full or
    // overshoots. The updater form reads the latest value, which lets the effect run once with no
    // dependencies.
    const timer = setInterval(() => setProgress((now) => (now + 1) % 6), 2000);
    // Without this the interval would go on after the sample is gone.
    return () => clearInterval(timer);
  }, []);
  return <ProgressBar progress={progress} total={5} />;
}

export function ProductSamples() {
  // The numeric key 1 is stored as the string '1', so the first product starts closed. Completion
  // compares the number of keys with the number of products: 1 of 2 at first, 2 of 2 after
  // pressing the other. Pressing a closed product again rewrites its key and doesn't count twice.
  const [done, setDone] = useState<Record<string, string>>({ 1: PRODUCT_STATUS.CLOSED });
  // Spread into the first two headers; the third gets no props, which covers the empty case.
  const header = { codeNumber: '7501055363513', units: 12, price: 45.5 };
  return (
    <>
      <Sample name="BrandHeader, ProductList" bare>
        <View style={[styles.ground, styles.list]}>
          <BrandHeader
            isLocal
            image={image.icon.BarcodeBlack}
            supplierNumber="20418"
            numberOfProducts={2}
          />
          <ProductList
            products={products}
            extraData={done}
            completed={Object.keys(done).length === products.length}
            onProductPressHandler={({ payload }) =>
              setDone({ ...done, [payload.id]: PRODUCT_STATUS.CLOSED })
            }
            onEditPressHandler={() => setDone({})}
            onSubmitHandler={() => setDone({})}
          />
        </View>
      </Sample>
      <Sample name="ProductHeader" bare>
        <View style={styles.ground}>
          <ProductHeader {...header} completeView product={products[1]?.name} />
          <ProductHeader {...header} />
          <ProductHeader />
        </View>
      </Sample>
      <Sample name="ProgressBar">
        <Uploading />
        <ProgressBar progress={2} total={5} />
        <ProgressBar progress={5} total={5} />
        <ProgressBar
          progress={2}
          total={5}
          error="No pudimos subir tus fotos. Inténtalo de nuevo."
        />
      </Sample>
      <Sample name="OrderChip" row>
        <OrderChip title="Ana L. (3)" backgroundColor={color.Orders[0]} onPress={() => {}} />
        <OrderChip title="Ana L. (3)" backgroundColor={color.Orders[1]} selected />
        <OrderChip title="Luis" backgroundColor={color.Orders[2]} checked />
        <OrderChip title="Eva" backgroundColor={color.Orders[3]} inProgress height={40} />
      </Sample>
    </>
  );
}

const { space } = tokens.qo;

/**
 * The fixed height gives the product list a bounded area inside the page.
 */
const styles = StyleSheet.create({
  ground: { gap: space.x4, paddingVertical: space.x2, backgroundColor: color.neutral.x100 },
  list: { height: 420 },
});
