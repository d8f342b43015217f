import { Carousel } from '../carousel/Carousel';
import { CarouselCard } from '../carousel/CarouselCard';
import { componentTheme } from '../theme';

const { image, string } = componentTheme;

type Props = {
  /** How many tasks the worker may keep reserved. */
  limit: number;
  /** When all reservations are released, formatted for display. */
  releaseHour: string;
};

/** Explains the rules of reserving in three slides. */
export function ReservationRules({ limit, releaseHour }: Props) {
  return (
    <Carousel>
      <CarouselCard imageSource={image.img.RulesLimit} text={string.rulesLimit(limit)} />
      <CarouselCard imageSource={image.img.RulesRelease} text={string.rulesRelease(releaseHour)} />
      <CarouselCard imageSource={image.img.RulesWarning} text={string.rulesWarning} />
    </Carousel>
  );
}
