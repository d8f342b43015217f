/*
 * Shows a list row and a card in the variants that the gallery offers. Four list items sit
 * together in one sample, while a single card object is spread into three samples that differ in
 * `type` alone. There is no state here, and the one press handler does nothing.
 */
import { QoCard } from '@/app-components/list/QoCard';
import { QoListItem } from '@/app-components/list/QoListItem';
import { color, icons, image } from '@/theme';
import { Sample } from './Sample';

/**
 * Shared by the three card samples, so an edit here changes them all. It has no type annotation,
 * so values such as 'positive' or 'warning' are inferred as plain strings.
 */
const card = {
  tags: [{ name: 'Reservado', variant: 'positive', icon: 'Confirm' }],
  overline: { title: 'Luna Centro', icon: icons.mapMarker },
  title: { title: '9:00 a 13:00', label: '$300.00', iconStart: icons.time },
  descriptions: [
    { icon: icons.calendar, subtitle: 'Fecha', body: 'martes 12 de mayo' },
    { subtitle: 'Lugar', body: 'Avenida del Río 120, entre la tercera y la cuarta calle' },
  ],
  helpText: { icon: icons.information, text: 'Cancela hasta 2 horas antes', variant: 'warning' },
  buttons: [{ label: 'Reservar' }],
  sideButtons: [{ label: 'Ver mapa' }, { label: 'Cancelar', negativeSideButton: true }],
};

export function ListSamples() {
  // `type` comes after the spread of `card`, so it would win over a `type` key added there. `as
  // const` keeps the three names as literals.
  return (
    <>
      <Sample name="QoListItem" bare>
        <QoListItem
          title="Picking"
          subtitle="Mercado Luna"
          description="12 may, 10:30"
          overline="En revisión"
          label="+$45.50"
          labelStyle={{ color: color.positive.x700 }}
          logoName={icons.cart}
          onPress={() => undefined}
        />
        <QoListItem subtitle="Una línea" label="Turno" icon={null} logo={image.img.StoreDefault} />
        <QoListItem title="Cargando" subtitle="Con su reloj" loading disabled />
        <QoListItem subtitle="Con signo" icon={null} iconName={icons.information} />
      </Sample>
      {(['neutral', 'transparent', 'disable'] as const).map((type) => (
        <Sample key={type} name={`QoCard ${type}`} bare>
          <QoCard {...card} type={type} />
        </Sample>
      ))}
    </>
  );
}
