import { useLayoutEffect } from 'react';
import { BackButton } from '@/components/header/BackButton';
import { CheckinStatus } from '@/components/header/CheckinStatus';
import { NavTitle } from '@/components/header/NavTitle';
import { useLatest } from '@/lib/useLatest';
import { type Quest } from '@/model/Quest';
import { type ScreenNavigation } from '@/services/navigation/screen.types';
import { color } from '@/theme/color';
import { isMerchandising, StyleFont } from '@/utils';

type HeaderOptions = {
  quest: Quest | undefined;
  /** Defaults to the retailer's name. */
  title?: string;
  /** Shows the check-in status beside the title. */
  withStatus?: boolean;
  /** Shows a close icon in place of the back arrow. */
  isModal?: boolean;
  /** Uses the brand colour for any task type. */
  isBranded?: boolean;
  goBack: () => void;
};

/** Sets the navigation header of a task screen. Merchandising tasks and orders differ in colour. */
export function useTaskHeader(navigation: ScreenNavigation, options: HeaderOptions): void {
  const { quest, title = quest?.store?.retailer?.name ?? '', withStatus, isModal } = options;
  const isForBrand = options.isBranded || isMerchandising(quest?.type);
  const goBack = useLatest(options.goBack);

  useLayoutEffect(() => {
    navigation.setOptions({
      headerStyle: { backgroundColor: isForBrand ? color.brand.primary : color.informative.x700 },
      headerLeft: () => <BackButton isModal={isModal} goBack={() => goBack.current()} />,
      headerTitle: () =>
        withStatus ? (
          <CheckinStatus text={title} titleStyle={StyleFont.bold} />
        ) : (
          <NavTitle text={title} titleStyle={StyleFont.bold} />
        ),
    });
  }, [navigation, goBack, isForBrand, isModal, title, withStatus]);
}
