import { useLayoutEffect } from 'react';
import { BackButton } from '@/components/header/BackButton';
import { CheckinStatus } from '@/components/header/CheckinStatus';
import { NavTitle } from '@/components/header/NavTitle';
import { useLatest } from '@/lib/useLatest';
import { type Quest } from '@/model/Quest';
import { type ScreenNavigation } from '@/services/navigation/screen.types';
import { color } from '@/theme/color';
import { isMerchandising, StyleFont } from '@/utils';

type Bar = {
  quest: Quest | undefined;
  /** The store's retailer, unless the step has a name of its own. */
  title?: string;
  /** The title carries the mark of the worker's check-in. */
  withStatus?: boolean;
  /** A cross, which closes the task, in place of the arrow. */
  isModal?: boolean;
  /** In the brand's colour whatever the task. */
  isBranded?: boolean;
  goBack: () => void;
};

/** The bar over every page of a task. Its colour tells work for brands from customers' orders. */
export function useTaskHeader(navigation: ScreenNavigation, bar: Bar): void {
  const { quest, title = quest?.store?.retailer?.name ?? '', withStatus, isModal } = bar;
  const isForBrand = bar.isBranded || isMerchandising(quest?.type);
  const goBack = useLatest(bar.goBack);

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
