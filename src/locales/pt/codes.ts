export const codes = {
  // Payment methods
  pay_online: 'Pagamento online',
  pay_on_delivery: 'Pagamento na entrega',
  card: 'Cartão',
  cash: 'Dinheiro',
  up_cash: 'dinheiro',
  up_card: 'máquina de cartão',

  // Product problems
  the_image_is_not_correct: 'A imagem não está correta',
  the_name_is_not_correct: 'O nome não está correto',
  the_barcode_is_incorrect: 'O código de barras está incorreto',
  the_ucp_is_not_correct: 'O UPC não está correto',
  the_aisle_is_not_correct: 'O corredor não está correto',
  the_price_is_not_correct: 'O preço não está correto',
  unit_type_is_not_correct: 'O tipo de unidade não está correto',
  incorrect_description: 'A descrição está incorreta',
};
