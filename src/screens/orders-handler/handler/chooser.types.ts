import { type Quest } from '@/model/Quest';

/** Parameters of "ModalChooseOption", where a worker says why an order was not taken. */
export type ChooseOptionParams = {
  title: string;
  message: string;
  buttonText: string;
  quest: Quest;
  options: readonly string[];
  /** Called with the chosen text a moment after the screen has closed. */
  onChooseOption: (option: string) => void;
  testID?: string;
};
