import { StyleSheet } from 'react-native';
import { forms, picking } from './orderFlow/forms';
import { buttons, frame } from './orderFlow/frame';
import { orders, summary } from './orderFlow/orders';

/**
 * The style sheet shared by the task flow's screens. Not exported from the theme's index, because
 * only those screens need it.
 */
export const orderFlowStyles = StyleSheet.create({
  ...frame,
  ...buttons,
  ...forms,
  ...picking,
  ...orders,
  ...summary,
});
