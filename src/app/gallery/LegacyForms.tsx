/*
 * Shows the legacy form controls twice, on a dark and on a light ground, both fed from the same
 * state. Typing, choosing a vehicle or ticking the box on one ground therefore changes the other
 * as well, which makes the two looks easy to compare with equal content.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { CountryPicker } from '@/components/country/CountryPicker';
import { Datepicker } from '@/components/date/Datepicker';
import { Check } from '@/components/inputs/Check';
import { Input } from '@/components/inputs/Input';
import { RadioList } from '@/components/inputs/RadioList';
import { color, tokens } from '@/theme';
import { Sample } from './Sample';

/**
 * The last option has an empty caption and a value of its own, which shows how RadioList treats an
 * option without text.
 */
const options = [
  { caption: 'Bicicleta', value: 'bicicleta' },
  { caption: 'Moto', value: 'moto' },
  { caption: '', value: 'other' },
];

/**
 * Pieces of one sentence, some with an action. The blanks between them belong to the plain pieces,
 * as in ' y ', so trimming those would run the words together.
 */
const terms = [
  { text: 'Acepto los ' },
  { text: 'Términos y Condiciones', action: () => {} },
  { text: ' y ' },
  { text: 'el Aviso de Privacidad', action: () => {} },
];

export function LegacyForms() {
  const [text, setText] = useState('');
  const [vehicle, setVehicle] = useState('moto');
  // The picker's choice replaces the whole object, so it must bring both fields. The prefix takes
  // the first calling code, here "+52", which means the list needs at least one entry.
  const [country, setCountry] = useState({ cca2: 'MX', callingCode: ['52'] });
  const [status, setStatus] = useState<'initial' | 'checked'>('initial');
  // Spread first in each Input, so props written after it can override or add to the shared ones.
  const field = { value: text, onChangeText: setText, placeholder: 'Escribe aquí' };
  const radio = { items: options, selectedItem: vehicle, getChoice: setVehicle, title: 'Vehículo' };
  const check = {
    textItems: terms,
    // Flips between the two values: 'initial' becomes 'checked', and the next press brings it
    // back. The sample fixed at "error" uses this handler too, so pressing it changes the other
    // two boxes and not its own look.
    onCheckButtonPressHandler: () => setStatus(status === 'initial' ? 'checked' : 'initial'),
  };

  // The last Datepicker gets a fixed date so that its error has a value to go with. Months count
  // from zero in the Date constructor, so 4 stands for May.
  return (
    <>
      <Sample name="Input, CountryPicker, RadioList, Check, Datepicker on a dark ground" bare>
        <View style={styles.dark}>
          <Input
            {...field}
            title="Teléfono"
            keyboardType="phone-pad"
            maxLength={12}
            customView={
              <CountryPicker
                cca2={country.cca2}
                callingCode={`+${country.callingCode[0]}`}
                onCountrySelected={setCountry}
              />
            }
          />
          <Input {...field} title="With an error" error="Ingresa un número válido" />
          <RadioList {...radio} direction="row" />
          <Check {...check} status={status} />
          <Datepicker title="Fecha" containerStyle={styles.flush} />
        </View>
      </Sample>
      <Sample name="The same on a light ground" bare>
        <View style={styles.light}>
          <Input {...field} isDark title="Nombre" isPlaceholderCapital={false} />
          <Input {...field} isDark title="Not editable" editable={false} />
          <RadioList {...radio} isDark error="Elige una opción" />
          <Check {...check} isDark status={status} />
          <Check {...check} isDark status="error" />
          <Datepicker isDark title="Nacimiento" containerStyle={styles.flush} />
          <Datepicker
            isDark
            title="With an error"
            date={new Date(2031, 4, 20)}
            error="Ya venció"
            containerStyle={styles.flush}
          />
        </View>
      </Sample>
    </>
  );
}

/**
 * Read by styles while the module loads, so it has to be declared first.
 */
const { space } = tokens.qo;

const styles = StyleSheet.create({
  dark: { gap: space.x4, padding: space.x4, backgroundColor: color.brand.primary },
  light: { gap: space.x4, padding: space.x4, backgroundColor: color.neutral.x100 },
  flush: { marginHorizontal: 0 },
});
