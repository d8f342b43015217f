/** Texts whose keys are codes from the backend, looked up with `getString`. */
export const codes = {
  // Payment methods
  pay_online: 'Pago en línea',
  pay_on_delivery: 'Pago contra entrega',
  card: 'Tarjeta',
  cash: 'Efectivo',
  // The same for use mid-sentence; "card" refers to the card terminal.
  up_cash: 'efectivo',
  up_card: 'datafono',

  // Product problems
  the_image_is_not_correct: 'La imagen no es correcta',
  the_name_is_not_correct: 'El nombre no es correcto',
  the_barcode_is_incorrect: 'El código de barras es incorrecto',
  the_ucp_is_not_correct: 'El UPC no es correcto',
  the_aisle_is_not_correct: 'El pasillo no es correcto',
  the_price_is_not_correct: 'El precio no es correcto',
  unit_type_is_not_correct: 'El tipo de unidad no es correcto',
  incorrect_description: 'La descripción es incorrecta',
};
