declare module 'piexifjs' {
  type Rational = [number, number];
  type Fields = Record<number, string | number | Rational | Rational[]>;
  type Exif = { '0th'?: Fields; Exif?: Fields; GPS?: Fields };

  const piexif: {
    ImageIFD: Record<'Make' | 'Model' | 'Orientation' | 'Software', number>;
    ExifIFD: Record<'DateTimeOriginal' | 'LensMake' | 'LensModel' | 'LensSerialNumber', number>;
    GPSIFD: Record<
      | 'GPSDateStamp'
      | 'GPSLatitudeRef'
      | 'GPSLatitude'
      | 'GPSLongitudeRef'
      | 'GPSLongitude'
      | 'GPSDestDistanceRef',
      number
    >;
    /** The block as a text of bytes, from "Exif" on. */
    dump: (exif: Exif) => string;
    /** Reads such a block, or the one of a JPEG. */
    load: (data: string) => Required<Exif>;
  };
  export default piexif;
}
