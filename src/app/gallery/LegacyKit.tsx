/*
 * Lays out the legacy components in their variants: texts, buttons, a card, a loader and the
 * header parts, then the form and overlay samples. Everything sits in one SampleSession, which
 * spares the single samples a wrapper of their own. The variants of text come from the lists
 * below, while the headers are written out one by one because each combines different props.
 */
import { StyleSheet, View } from 'react-native';
import { Button } from '@/components/Button';
import { Card, CardSection } from '@/components/Card';
import { BackButton } from '@/components/header/BackButton';
import { BalanceButtons } from '@/components/header/BalanceButtons';
import { CheckinStatus } from '@/components/header/CheckinStatus';
import { NavHeader } from '@/components/header/NavHeader';
import { NavTitle } from '@/components/header/NavTitle';
import { TabItem } from '@/components/header/TabItem';
import { Image } from '@/components/Image';
import { Loading } from '@/components/Loading';
import { QoText } from '@/components/QoText';
import { Text } from '@/components/Text';
import { color, icons, image, tokens } from '@/theme';
import { LegacyForms } from './LegacyForms';
import { LegacyOverlays } from './LegacyOverlays';
import { Sample } from './Sample';
import { SampleSession } from './sampleSession';

const sizes = [
  'xsmall',
  'small',
  undefined,
  'regular',
  'medium',
  'large',
  'xlarge',
  'title',
] as const;
/**
 * Each name is the key, the colour and the visible text of its sample, so what is read on screen
 * is the value to pass.
 */
const colors = ['black', 'blue', 'gray', 'green', 'orange', 'red-error'] as const;
/**
 * The const assertion keeps these as literal types, so a name that QoText's type prop does not
 * accept is caught when compiling.
 */
const qoTypes = ['heading3', 'heading6', 'subtitle1', 'body1', 'caption', 'link'] as const;

/** The legacy kit (`src/components`), which most screens use. */
export function LegacyKit() {
  // One element used in four headers. That works because a React element is just a description:
  // each place where it is rendered gets a separate BackButton.
  const back = <BackButton />;
  // BalanceButtons has a second SampleSession around it with a userTypeId of its own, passed there
  // and not to the outer one, so the other samples keep the outer settings. The header parts
  // without a background of their own in this list are put on a brand-coloured bar. LegacyForms
  // and LegacyOverlays come last and share the outer session.
  return (
    <SampleSession>
      <Sample name="Text">
        {sizes.map((size) => (
          <Text key={size ?? 'none'} size={size}>{`${size ?? 'no size'}: Almacén 24 h`}</Text>
        ))}
        <View style={styles.row}>
          {colors.map((name) => (
            <Text key={name} size="regular" color={name} fontFamily="bold">
              {name}
            </Text>
          ))}
        </View>
        <Text size="regular" underlined="underline" onPress={() => {}}>
          Pressable, underlined
        </Text>
      </Sample>
      <Sample name="QoText">
        {qoTypes.map((type) => (
          <QoText key={type} type={type}>
            {type}
          </QoText>
        ))}
      </Sample>
      <Sample name="Button">
        <Button text="Continuar" />
        <Button
          text="Brand colour, own case"
          noUppercase
          backgroundColor={color.brand.primary}
          image={image.icon.Copy}
        />
        <Button text="White" backgroundColor={color.neutral.x100} />
        <Button text="Disabled" disabled />
        <Button text="Loading" isLoading />
      </Sample>
      <Sample name="Card, CardSection, Image">
        <Card>
          <CardSection>
            <Image isLocal source={image.img.StoreDefault} style={styles.picture} />
            <Text size="medium">A row of a card</Text>
          </CardSection>
        </Card>
      </Sample>
      <Sample name="Loading, in place">
        <Loading isFullScreen={false} size="small" text="Cargando" />
      </Sample>

      <Sample name="NavHeader" bare>
        <View style={styles.headers}>
          <NavHeader title="Balance" rightButtons="balance" />
          <NavHeader title="Tiendas" isStores showFilter rightButtons="balance" />
          <NavHeader title="Beside it" leftButton={back} rightButtons="none" />
          <NavHeader title="In the middle" leftButton={back} rightButtons="refresh" />
          <NavHeader title="Credencial" leftButton={back} rightButtons="downloadID" />
          <NavHeader title="Novedades" closeIcon rightButtons="link" />
          <NavHeader title="Cargando" leftButton={back} rightButtons="spinner" />
          <NavHeader title="Cerrar" backgroundColors={color.neutral.x700} rightButtons="camera" />
        </View>
      </Sample>
      <Sample name="NavTitle, CheckinStatus, BalanceButtons, BackButton, TabItem" bare>
        <View style={[styles.bar, styles.row]}>
          <NavTitle text="Tienda Centro" textAccesory="Estás en" />
          <CheckinStatus text="Picking" />
        </View>
        <View style={[styles.bar, styles.row]}>
          <SampleSession with={{ userTypeId: 163 }}>
            <BalanceButtons />
          </SampleSession>
          <BackButton isModal />
          <TabItem icon={icons.storefront} isFocused />
          <TabItem icon={icons.calendar} notificationCount={3} />
        </View>
      </Sample>

      <LegacyForms />
      <LegacyOverlays />
    </SampleSession>
  );
}

/**
 * Declared before styles because the style sheet reads it as soon as the module loads.
 */
const { space } = tokens.qo;

/**
 * The row style wraps, so a long run of samples, such as the six colours, moves to a further line
 * on a narrow screen instead of being cut off. It is combined with bar for the header parts, which
 * then take padding and background from bar.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: space.x2 },
  picture: { width: 40, height: 40, marginRight: space.x2 },
  headers: { gap: space.x2 },
  bar: { padding: space.x2, backgroundColor: color.brand.primary },
});
