import { StyleSheet } from 'react-native';
import { forms, picking } from './orderFlow/forms';
import { buttons, frame } from './orderFlow/frame';
import { orders, summary } from './orderFlow/orders';

/**
 * The one style sheet of the screens on which a task is carried out. It is not part of the theme's
 * index: only those screens need it.
 */
export const orderFlowStyles = StyleSheet.create({
  ...frame,
  ...buttons,
  ...forms,
  ...picking,
  ...orders,
  ...summary,
});
