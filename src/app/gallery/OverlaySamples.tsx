/*
 * Demonstrates modals, bottom sheets, calendars, toasts, banners and a picker. One `open` value
 * decides which modal, sheet or calendar is visible, and a shared `close` clears it. Toasts work
 * apart from that state: buttons call the global Toast directly, with ready-made calls defined
 * below the component. Values picked in the calendars and pickers are kept in their own state, so
 * they outlast the overlay that set them.
 */
import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { QoCalendar } from '@/app-components/calendar/QoCalendar';
import { ModalComponent } from '@/app-components/modal/ModalComponent';
import { QoButton } from '@/app-components/QoButton';
import { BottomPicker } from '@/app-components/sheet/BottomPicker';
import { BottomSheet } from '@/app-components/sheet/BottomSheet';
import { QoBanner } from '@/app-components/toast/QoBanner';
import { Toast } from '@/app-components/toast/Toast';
import { color, face, font, icons, image, rem } from '@/theme';
import { Sample } from './Sample';

/**
 * Drives the opener buttons, the sheets themselves and the `Open` type. `as const` is needed for
 * the type: without it the sizes would be plain strings, and `Open` would accept any text.
 */
const sheets = ['small', 'medium', 'large', 'xlarge', 'auto'] as const;
const toasts = ['success', 'error', 'informative', 'warning'] as const;

/**
 * Covers three cases of the amount: a large one, zero, and none at all.
 */
const plans = [
  { id: 1, name: 'Uno', amount: 150_000 },
  { id: 2, name: 'Dos', amount: 0 },
  { id: 3, name: 'Tres' },
];

type Open = 'dialog' | 'alert' | 'picker' | 'filter' | (typeof sheets)[number];

export function OverlaySamples() {
  // Undefined means that nothing is open. Because there is one value, pressing another opener
  // switches overlays instead of stacking them.
  const [open, setOpen] = useState<Open>();
  // Both pickers share this value, so a plan chosen in the enabled one is also passed to the
  // disabled one.
  const [plan, setPlan] = useState<unknown>();
  // Kept apart from `date` because the calendars use different shapes: the filter takes and
  // returns `start` and `end`, while the picker wraps a single day as `{ date }`.
  const [range, setRange] = useState<{ start: Date; end: Date }>();
  const [date, setDate] = useState<Date>();
  // The calendars' confirm handlers store the value and leave `open` as it is; visibility is
  // cleared through this function, given to them as `onPressClose`.
  const close = () => setOpen(undefined);
  // `sheets.map(opener)` also passes an index and the array, which are ignored as long as this
  // keeps a single parameter.
  const opener = (what: Open) => (
    <QoButton key={what} size="small" label={what} onPress={() => setOpen(what)} />
  );

  // The dialog is mounted on demand, whereas sheets and calendars stay mounted and get a `visible`
  // flag. 'dialog' shows an icon; 'alert' shows a picture, a close handler, an alert badge and the
  // loading state. An 'auto' sheet gets a block 120 high, the other sizes one of 500. The filter's
  // latest date is computed again on each render, so it follows the clock.
  return (
    <>
      <Sample name="ModalComponent" row>
        {opener('dialog')}
        {opener('alert')}
      </Sample>
      <Sample name="BottomSheet" row>
        {sheets.map(opener)}
      </Sample>
      <Sample name="QoCalendar" row>
        {opener('picker')}
        {opener('filter')}
        <Text style={styles.value}>{date?.toDateString()}</Text>
        <Text style={styles.value}>
          {range ? `${range.start.toDateString()}…${range.end.toDateString()}` : ''}
        </Text>
      </Sample>
      <Sample name="Toast" row>
        {toasts.map((type) => (
          <QoButton
            key={type}
            size="small"
            type="secondary"
            label={type}
            onPress={() =>
              Toast.show({
                type,
                text1: 'Pedido 880142',
                text2: 'El producto se movió a <b>Pendientes</b>',
                props: { hasCloseIcon: type === 'warning' },
              })
            }
          />
        ))}
        <QoButton size="small" type="secondary" label="action" onPress={showAction} />
        <QoButton size="small" type="secondary" label="chat" onPress={showChat} />
        <QoButton size="small" type="secondary" label="banner" onPress={showBanner} />
      </Sample>
      <Sample name="QoBanner" bare>
        <QoBanner {...banner} complementaryLine="Cada semana" />
        <View style={styles.gap} />
        <QoBanner {...banner} type="dark" illustration={image.img.ReservationCalendarBlue} />
      </Sample>
      <Sample name="BottomPicker">
        {[false, true].map((disabled) => (
          <BottomPicker
            key={String(disabled)}
            question="Plan"
            data={plans}
            value={plan}
            selectedValue="id"
            selectedLabel="name"
            currencySymbol="$"
            listTitle="Elige un plan"
            onChange={setPlan}
            onModalOpen={() => undefined}
            disabled={disabled}
            error={disabled && 'Elige primero una empresa'}
          />
        ))}
      </Sample>

      {open === 'dialog' || open === 'alert' ? (
        <ModalComponent
          {...(open === 'dialog'
            ? { icon: icons.alertCircle, iconSize: 60, iconColor: color.warning.x700 }
            : {
                image: image.img.PinRequired,
                imageStyle: styles.picture,
                onModalClose: close,
                haveAlert: true,
                alertMessage: 'Nuevo',
                alertStyle: { backgroundColor: color.positive.x300, color: color.positive.x700 },
              })}
          headerText="¿Cancelar la tarea?"
          bodyText="Otra persona podrá tomarla y perderás la reserva."
          bodyTextStyle={styles.body}
          upperButtonText="No, seguir"
          upperButtonStyle={styles.upper}
          upperButtonTextStyle={styles.upperLabel}
          upperButtonHandler={close}
          bottomButtonText="Sí, cancelar"
          bottomButtonStyle={styles.bottom}
          bottomButtonTextStyle={styles.bottomLabel}
          bottomButtonhandler={close}
          isLoading={open === 'alert'}
        />
      ) : null}
      {sheets.map((size) => (
        <BottomSheet key={size} size={size} visible={open === size} closeSheet={close}>
          <Text style={styles.title}>Hoja {size}</Text>
          <View style={size === 'auto' ? styles.low : styles.high} />
        </BottomSheet>
      ))}
      <QoCalendar
        visible={open === 'picker'}
        value={date ? { date } : undefined}
        onConfirm={(value) => setDate(value.date)}
        onPressClose={close}
      />
      <QoCalendar
        type="filter"
        visible={open === 'filter'}
        value={range}
        maxDate={new Date()}
        onConfirm={setRange}
        onPressClose={close}
      />
    </>
  );
}

/**
 * Spread into both banner samples and the banner toast, so pressing any of them hides the current
 * toast. `Toast.hide` is passed as a bare reference, which works only while it doesn't rely on
 * being called on `Toast`.
 */
const banner = {
  title: 'Reserva turnos',
  description: 'Asegura tus pedidos',
  linkText: 'Ver turnos',
  onPress: Toast.hide,
};

/**
 * There are two separate `type` values here: the outer one names the kind of toast, the inner one
 * is a prop of the banner. With `autoHide` off, the toast isn't set to leave on a timer, and the
 * banner's own press hides it.
 */
const showBanner = () =>
  Toast.show({
    type: 'banner',
    autoHide: false,
    bottomOffset: 20,
    props: { ...banner, type: 'dark', illustration: image.img.ReservationCalendarBlue },
  });

/**
 * The sender's name is marked up inside `text2`, and the colour comes from the order palette
 * through `props`.
 */
const showChat = () =>
  Toast.show({
    type: 'chat',
    position: 'top',
    text2: '<b>Ana</b>: ¿Hay leche deslactosada?',
    props: { color: color.Orders[1] },
  });

/**
 * Also asks to stay until dismissed; its action button hides it instead of opening the shifts.
 */
const showAction = () =>
  Toast.show({
    type: 'warning',
    autoHide: false,
    text2: 'Reserva un turno para recibir pedidos',
    props: { actionButtons: [{ label: 'Ver turnos', onActionPress: Toast.hide }] },
  });

/**
 * Common box of the two dialog buttons. It has to stand before `styles`, which reads it as soon as
 * the module loads.
 */
const wide = {
  width: '90%',
  height: rem(40),
  borderRadius: rem(5),
} as const;

/**
 * The lower button uses the shared box unchanged, so it has no background of its own, while the
 * upper one adds the brand colour.
 */
const styles = StyleSheet.create({
  gap: { height: 8 },
  value: { ...face(font.body2), color: color.neutral.x700 },
  picture: { width: rem(96), height: rem(96) },
  body: { marginVertical: rem(16) },
  upper: { ...wide, backgroundColor: color.brand.primary },
  upperLabel: { ...face(font.heading6), color: color.neutral.x100 },
  bottom: wide,
  bottomLabel: { ...face(font.heading6), color: color.brand.primary },
  title: { ...face(font.heading4), color: color.neutral.x700 },
  low: { height: 120, marginTop: 16, backgroundColor: color.neutral.x200 },
  high: { height: 500, marginTop: 16, backgroundColor: color.neutral.x200 },
});
