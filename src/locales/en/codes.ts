export const codes = {
  // Payment methods
  pay_online: 'Paid online',
  pay_on_delivery: 'Pay on delivery',
  card: 'Card',
  cash: 'Cash',
  up_cash: 'cash',
  up_card: 'POS terminal',

  // Product problems
  the_image_is_not_correct: 'The image is not correct',
  the_name_is_not_correct: 'The name is not correct',
  the_barcode_is_incorrect: 'The barcode is incorrect',
  the_ucp_is_not_correct: 'The UPC is not correct',
  the_aisle_is_not_correct: 'The aisle is not correct',
  the_price_is_not_correct: 'The price is not correct',
  unit_type_is_not_correct: 'The unit type is not correct',
  incorrect_description: 'Incorrect description',
};
