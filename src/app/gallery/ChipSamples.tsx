/*
 * Renders gallery samples of order numbers, tags, marked-up text and a carousel, using fixed data.
 * It holds no state: the component maps the constants below to elements, and its one callback does
 * nothing, so pressing remove on a tag changes nothing here.
 */
import { StyleSheet } from 'react-native';
import { Carousel } from '@/app-components/carousel/Carousel';
import { CarouselCard } from '@/app-components/carousel/CarouselCard';
import { OrderId } from '@/app-components/orders/OrderId';
import { OrderIdList } from '@/app-components/orders/OrderIdList';
import { Tag } from '@/app-components/tags/Tag';
import { Tags } from '@/app-components/tags/Tags';
import { TextTokenize } from '@/app-components/text/TextTokenize';
import { color, font, image, typeface } from '@/theme';
import { Sample } from './Sample';

/**
 * Each string serves as React key, title and variant of one Tag, so the entries must stay unique.
 * A new entry adds a sample without further changes.
 */
const variants = [
  'default',
  'informative',
  'positive',
  'warning',
  'negative',
  'informative_inverted',
];

/**
 * Shared by two OrderId samples that differ just in ignoreExpressColor, which makes the effect of
 * that prop visible side by side.
 */
const express = { orderId: '880143', expressOrder: true };

/**
 * The OrderIdList ids are built from a digit: '1' gives "88014" + "1" = "880141", and so on up to
 * "880145", five distinct tasks. The Tags array is out of priority order (2, none, 1), so a change
 * in how Tags orders its input shows up here.
 */
export function ChipSamples() {
  return (
    <>
      <Sample name="OrderId" row>
        <OrderId task={{ orderId: '880142' }} />
        <OrderId task={express} />
        <OrderId task={express} ignoreExpressColor />
      </Sample>
      <Sample name="OrderIdList">
        <OrderIdList tasks={['1', '2', '3', '4', '5'].map((id) => ({ orderId: `88014${id}` }))} />
      </Sample>
      <Sample name="Tag" row>
        {variants.map((variant) => (
          <Tag key={variant} title={variant} variant={variant} icon="Confirm" />
        ))}
        <Tag title="Un título que no cabe en los ciento sesenta y cinco puntos" />
        <Tag title="Dirección corregida" variant="warning" onRemoveTag={() => undefined} />
      </Sample>
      <Sample name="Tags">
        <Tags
          tags={[
            { name: 'Segundo', priority: 2, variant: 'informative' },
            { name: 'Último' },
            { name: 'Primero', priority: 1, variant: 'negative', icon: 'WarningRound' },
          ]}
        />
      </Sample>
      <Sample name="TextTokenize">
        <TextTokenize style={styles.text}>
          {'Enviamos productos a <b>Pendientes</b>. Lee los <a href="#">términos</a>.'}
        </TextTokenize>
      </Sample>
      <Sample name="Carousel" bare>
        <Carousel>
          <CarouselCard imageSource={image.img.CarouselCheckin} text="Haz check-in en la tienda" />
          <CarouselCard imageSource={image.img.CarouselSubstitution} text="Ofrece reemplazos" />
          <CarouselCard imageSource={image.img.CarouselGoodPicking} text="Elige lo mejor" />
        </Carousel>
      </Sample>
    </>
  );
}

const styles = StyleSheet.create({
  text: { ...typeface(font.body1), color: color.neutral.x700 },
});
