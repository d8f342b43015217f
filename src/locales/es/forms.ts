import { shortName } from '../markup';

export const forms = {
  // Evidence camera
  permissionsMessage:
    'Quorvi necesita acceso a tu cámara, tus fotos y tu ubicación GPS. Ve a los ajustes de tu celular y activa los permisos. Tu ubicación nos permite comprobar que hiciste tus tareas en el lugar correcto. ¡Activar la cámara y el GPS no consume tus datos!',
  givePermissions: 'Dar permisos',
  takePhoto: 'Tomar foto',
  discardPhoto: 'Descartar foto',
  flipCamera: 'Cambiar de cámara',
  pictureNotSaved:
    'No pudimos guardar la imagen. Revisa que tu celular tenga espacio e inténtalo de nuevo.',
  allowInBrowserSettings:
    'Permítelo en la configuración de este sitio, junto a su dirección en el navegador.',
  locationDisabled: 'Necesitamos tu ubicación para usar la cámara. Activa el GPS de tu celular.',

  // Photos and signatures
  cameraPhoto: 'Tomar foto',
  galleryPhoto: 'Elegir de la galería',
  sign_here: 'Firma aquí',
  invalid_location_title: 'Tu ubicación\nno es correcta',
  invalid_location_copy:
    'Detectamos que no estás en la ubicación del cliente, esto puede marcar la orden como no entregada. ¿Quieres continuar?',
  sign_without_location: 'Si continúas sin ella, la orden puede quedar como no entregada.',
  nextScreen: 'Siguiente',

  // Validation errors. The question's title follows `youNeedToEnterA`.
  validationRequired: 'Este campo es obligatorio',
  validationNumber: 'Este campo debe ser un número',
  validationNumberInteger: 'Este campo debe ser un entero',
  validationNumberPositive: 'Este campo debe ser un número positivo',
  validationArrayEmpty: 'Este campo no puede estar vacío',
  validationArrayMax: 'Este campo tiene demasiados elementos (máximo: {0})',
  validationStringEmpty: 'Este campo no puede estar vacío',
  validationStringMax: 'Este texto es demasiado largo (longitud máxima: {0})',
  validationStringMin: 'Este texto es demasiado corto (longitud mínima: {0})',
  youNeedToEnterA: 'Es necesario informar un',

  // Products of an order
  addProductWithoutStockCopy: 'Por favor confirma la cantidad de productos antes de continuar',
  addProductNotAvailableCopy:
    'Si continúas, agregarás el producto que está marcado como pendiente... ¿Quieres continuar?',
  picking_product_qty_warning:
    'El producto se agregará a No disponibles para llamar al cliente y ver qué agregar en su lugar',
  confirmation: 'Confirmación',
  get_weight_from_scale: 'Obtener peso de la báscula',
  messageMovedProductToPendingList: (name: string) =>
    `${shortName(name)} se <b>agregó a pendientes</b>`,
  messageDeletedProduct: (name: string) => `${shortName(name)} fue <b>eliminado</b>`,
  messageUpdatedProduct: (name: string) => `${shortName(name)} fue <b>actualizado</b>`,
  scannerMessageProductAddedSuccess: (name: string) =>
    `${shortName(name)} se <b>agregó al carrito</b>`,
  replacementRemovedAndRestoredOriginal:
    'Se eliminó el reemplazo y se restauró el producto original.',

  // Loading and submission
  errorDescription: 'Parece que hubo un error al cargar esta pantalla.',
  errorRetry: 'Intentar de nuevo',
  incorrectForm: 'Hubo un problema al iniciar esta tarea',
  questCompleted: '¡Completada!',
  rewardAvailable: 'Recompensa se refleja en máximo 96 hrs hábiles',
  you_have_already_submitted_this_task_previously: 'Ya enviaste esta tarea anteriormente',
  next_delivery: 'Siguiente entrega',
  tasks_group_completed: 'Grupo de tareas completado',
  please_correct_submission:
    'No has hecho correcciones a tu tarea, por favor corrige los campos para que no sea rechazada.',
};
