/*
 * Shows the form fields as working controls, so that typing, picking and discarding can be tried
 * by hand. Fields keeps the values in local state and is mounted three times, for a light ground,
 * an error and a dark ground, so the three copies do not affect one another. Steppers does the
 * same for the picking inputs. Values go down as props and come back through callbacks that carry
 * either the value or a payload.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import {
  BarcodeInput,
  Calendar,
  Checkbox,
  Dropdown,
  Input,
  Photo,
  PreviewModal,
  RatingScale,
  Textarea,
  TimePicker,
  VehicleSelector,
} from '@/app-components/form/formFields';
import { PickingInput } from '@/app-components/form/PickingInput';
import { color, tokens } from '@/theme';
import { Sample } from './Sample';

/**
 * The last entry is far longer than the others, which shows how a dropdown and a checkbox list
 * cope with long text.
 */
const shelves = [
  'Bebidas',
  'Lácteos',
  'Panadería',
  'Limpieza del hogar y cuidado de la ropa, pasillos 7 y 8',
];
/**
 * Split on single spaces into 22 options, so a city of two words would turn into two options.
 */
const cities =
  'Aguascalientes Cancún Celaya Chihuahua Colima Culiacán Durango Ensenada Guadalajara Hermosillo León Mérida Mexicali Monterrey Morelia Oaxaca Puebla Querétaro Saltillo Tijuana Toluca Veracruz';
/**
 * The id is the position as a string: the second shelf, "Lácteos", gets "1". Reordering a list
 * therefore changes which option an id means.
 */
const optionsOf = (values: string[]) => values.map((value, id) => ({ id: String(id), value }));

const help = {
  helper: '¿Dónde lo encuentro?',
  helperContent: 'En la etiqueta del anaquel, debajo del nombre del producto.',
};
const wrong = 'Escribe lo que dice la etiqueta.';

/** Every field in one state, each with its own value. */
function Fields({ isDark, error }: { isDark: boolean; error?: string }) {
  // Shared by four fields: price, name, barcode and comments. Typing in one changes the others,
  // and the barcode button puts its fixed number into all four.
  const [text, setText] = useState('');
  // Undefined is allowed so that the amount can be empty, which a plain number could not express.
  const [amount, setAmount] = useState<number | undefined>(1234.5);
  // The dropdowns keep the text of the option, not its id, so two options with equal text could
  // not be told apart.
  const [shelf, setShelf] = useState('');
  const [city, setCity] = useState('Puebla');
  // Holds option ids, not texts. "1" means that "Lácteos" starts ticked.
  const [ticked, setTicked] = useState(['1']);
  const [date, setDate] = useState('');
  const [time, setTime] = useState('07:05');
  const [vehicle, setVehicle] = useState('moto');
  const [rating, setRating] = useState('');
  // The initializer runs at render time, when the module has finished loading, so it may use
  // pictures although that constant is declared further down.
  const [photos, setPhotos] = useState(() => pictures);
  // Empty means that no preview is open; a photo's address opens the modal.
  const [preview, setPreview] = useState('');
  const look = { isDark, error };
  // An error outranks a tick: with an error set, all four items get 'error' and ticking shows no
  // change in status, though ticked is still updated. Without one, the initial state gives '',
  // 'checked', '', ''.
  const items = optionsOf(shelves).map((option) => ({
    ...option,
    status: error ? 'error' : ticked.includes(option.id) ? 'checked' : '',
  }));
  // isDark goes with the light ground and its absence with the brand-coloured one, so it describes
  // the field and not what lies behind it. Taking a photo restores the whole set of pictures, and
  // discarding filters by value into a new array, which leaves the shared constant untouched.
  return (
    <View style={isDark ? styles.light : styles.dark}>
      <Input {...look} {...help} question="Precio" value={text} onChangeText={setText} />
      <Input
        {...look}
        question="Nombre"
        placeholder="Con marcador"
        value={text}
        onChangeText={setText}
        autoCapitalize="words"
      />
      <Input
        {...look}
        question="Monto"
        currency
        placeholder="0.00"
        value={amount}
        onChangeText={setAmount}
      />
      <BarcodeInput
        {...look}
        question="Código"
        value={text}
        onChangeText={setText}
        onPressHandler={() => setText('7501055363513')}
      />
      <Textarea
        {...look}
        question="Comentarios"
        placeholder="Cuéntanos"
        value={text}
        onChangeText={setText}
      />
      <Dropdown
        {...look}
        question="Pasillo"
        placeholder="Selecciona"
        selectOptions={optionsOf(shelves)}
        dropdownValue={shelf}
        onSelect={({ payload }) => setShelf(payload.value)}
      />
      <Dropdown
        {...look}
        question="Ciudad"
        withSearchBar
        selectOptions={optionsOf(cities.split(' '))}
        dropdownValue={city}
        onSelect={({ payload }) => setCity(payload.value)}
      />
      <Checkbox
        {...look}
        question="¿Qué había?"
        checkItems={items}
        onCheckButtonPress={({ payload }) =>
          setTicked((now) =>
            now.includes(payload.id) ? now.filter((id) => id !== payload.id) : [...now, payload.id],
          )
        }
      />
      <Calendar {...look} question="Caducidad" date={date} getDate={setDate} />
      <TimePicker {...look} question="Hora" time={time} getTime={setTime} />
      <Photo
        {...look}
        {...help}
        question="Foto del anaquel"
        buttonText="Tomar foto"
        photoData={photos}
        capturePhoto={() => setPhotos(pictures)}
        previewPhoto={({ payload }) => setPreview(payload)}
        discardPhoto={({ payload }) => setPhotos((now) => now.filter((photo) => photo !== payload))}
      />
      <VehicleSelector
        {...look}
        question="Vehículo"
        vehicle={vehicle}
        onPressHandler={({ payload }) => setVehicle(payload)}
      />
      <RatingScale
        {...look}
        question="¿Cómo te atendieron?"
        ratingValue={rating}
        onPressHandler={({ payload }) => setRating(payload)}
      />
      {preview ? <PreviewModal url={preview} handleCloseButton={() => setPreview('')} /> : null}
    </View>
  );
}

function Steppers() {
  // The input may hand back text while someone is typing, hence the string. Only null and
  // undefined are turned into 0 here; an empty string is kept as it is.
  const [pieces, setPieces] = useState<number | string>(0);
  // This one stays a number: "0.4" becomes 0.4, while '' and text that is not a number end as 0.
  const [weight, setWeight] = useState(0.3);
  return (
    <View style={styles.light}>
      <PickingInput
        isDark
        question="Piezas"
        value={pieces}
        onChangeText={(next) => setPieces(next ?? 0)}
      />
      <PickingInput
        isDark
        question="Kilos"
        value={weight}
        incrementValue={0.1}
        decimals={3}
        onChangeText={(next) => setWeight(Number(next) || 0)}
      />
      <PickingInput isDark question="Cajas" value={100} error="Solo quedan 100" />
    </View>
  );
}

export function FieldSamples() {
  return (
    <>
      <Sample name="Every field on a light ground" bare>
        <Fields isDark />
      </Sample>
      <Sample name="With an error" bare>
        <Fields isDark error={wrong} />
      </Sample>
      <Sample name="On a dark ground" bare>
        <Fields isDark={false} />
      </Sample>
      <Sample name="Read-only" bare>
        <View style={styles.light}>
          <Input isDark editable={false} question="Tienda" value="Centro" />
          <BarcodeInput isDark editable={false} question="Código" value="7501055363513" />
        </View>
      </Sample>
      <Sample name="PickingInput" bare>
        <Steppers />
      </Sample>
    </>
  );
}

/**
 * Stand-alone SVG images as data addresses, so the samples need no network or camera. Encoding
 * matters because quotes, angle brackets or a # in the fill would otherwise break the address. The
 * three fills must differ, since photos are discarded by comparing these strings.
 */
const pictures = [color.warning.x500, color.positive.x500, color.complementary.x1].map(
  (fill) =>
    `data:image/svg+xml,${encodeURIComponent(
      `<svg xmlns="http://www.w3.org/2000/svg" width="120" height="160"><path fill="${fill}" d="M0 0h120v160H0z"/></svg>`,
    )}`,
);

/**
 * Must come before styles, which reads it while the module loads.
 */
const { space } = tokens.qo;

const styles = StyleSheet.create({
  light: { paddingTop: space.x4, backgroundColor: color.neutral.x100 },
  dark: { paddingTop: space.x4, backgroundColor: color.brand.primary },
});
