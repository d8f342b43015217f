/*
 * Shows the intro pages in a horizontal pager with a dot for each page, and moves on by itself.
 * The scroll position is the source of truth: the timer only scrolls, `onScroll` turns the offset
 * into a page number, and that change of page starts the next timer. Swipes take the same path, so
 * the dots and the timer treat both alike.
 */
import { useEffect, useRef, useState } from 'react';
import { Image, ScrollView, StyleSheet, Text, View } from 'react-native';
import { strings } from '@/locales';
import { color } from '@/theme/color';
import { dims } from '@/theme/dims';
import { face, font } from '@/theme/font';
import { image } from '@/theme/images';
import { testids } from '@/theme/testids';

/**
 * Time that a page stays before the pager moves on, counted from the last page change.
 */
const AUTOPLAY_INTERVAL_MS = 4000;
const ids = testids.onboardingScreen;

/**
 * A function, so that the strings are read on each render in the language then set; a constant
 * would keep those from module load. The titles also serve as React keys and must differ from each
 * other.
 */
const pages = () => [
  {
    title: strings.tutorialTitle1,
    text: strings.tutorialMessage1,
    source: image.img.Tutorial.Image1,
  },
  {
    title: strings.tutorialTitle2,
    text: strings.tutorialMessage2,
    source: image.img.Tutorial.Image2,
  },
  {
    title: strings.tutorialTitle3,
    text: strings.tutorialMessage3,
    source: image.img.Tutorial.Image3,
  },
  {
    title: strings.tutorialTitle4,
    text: strings.tutorialMessage4,
    source: image.img.Tutorial.Image4,
  },
];

/** Intro carousel that autoplays and loops. */
export function Tutorial({ isCompact }: { isCompact: boolean }) {
  const pager = useRef<ScrollView>(null);
  const [page, setPage] = useState(0);
  // Affects sizes only. The page number and the timer carry on when the keyboard opens or closes.
  const size = isCompact ? compact : full;
  const width = dims.screenWidth;
  const slides = pages();

  // Every page change restarts the timer, manual swipes included.
  useEffect(() => {
    // The remainder makes it loop: with 4 slides, page 3 gives (3 + 1) % 4 = 0, and the pager
    // scrolls back to the first.
    const next = (page + 1) % slides.length;
    // Does not set `page` itself. With a width of 360 and `next` at 2 it scrolls to x = 720, and
    // the resulting scroll events update the page.
    const timer = setTimeout(
      () => pager.current?.scrollTo({ x: next * width }),
      AUTOPLAY_INTERVAL_MS,
    );
    // Cancels the old timer before the next one starts and on unmount; otherwise a swipe would
    // leave two timers running.
    return () => clearTimeout(timer);
  }, [page, slides.length, width]);

  // Rounding switches the page halfway through a swipe: at a width of 360, an offset of 500 is
  // still page 1 and 540 is page 2. Setting the same number again does not rerun the effect, so
  // frequent scroll events within one page leave the timer alone.
  return (
    <View>
      <ScrollView
        ref={pager}
        horizontal
        pagingEnabled
        tabIndex={0}
        showsHorizontalScrollIndicator={false}
        keyboardShouldPersistTaps="handled"
        scrollEventThrottle={16}
        onScroll={({ nativeEvent }) => setPage(Math.round(nativeEvent.contentOffset.x / width))}
        testID={ids.swiperList}
        style={styles.pager}
      >
        {slides.map(({ title, text, source }, index) => (
          <View key={title} style={[styles.page, { width }]}>
            <Image
              source={source}
              resizeMode="contain"
              testID={`${ids.swiperImage}-${index}`}
              style={{ width, height: size.image }}
            />
            <Text
              testID={`${ids.swiperTitle}-${index}`}
              style={[styles.title, { fontSize: size.title }]}
            >
              {title}
            </Text>
            <Text
              testID={`${ids.swiperMessage}-${index}`}
              style={[styles.message, { fontSize: size.message }]}
            >
              {text}
            </Text>
          </View>
        ))}
      </ScrollView>
      <View style={styles.dots}>
        {slides.map(({ title }, index) => (
          <View
            key={title}
            style={[
              { width: size.dot, height: size.dot, borderRadius: size.dot / 2 },
              index === page ? styles.here : styles.dot,
            ]}
          />
        ))}
      </View>
    </View>
  );
}

/** The compact size makes room for the keyboard. */
const full = { title: 20, message: 16, image: dims.screenHeight / 3.5, dot: 12 };
/**
 * On a screen 700 high the image shrinks from 200 to 140. Both sizes are computed once, when the
 * module loads.
 */
const compact = { title: 18, message: 14, image: dims.screenHeight / 5, dot: 8 };

/**
 * `flexGrow: 0` keeps the pager as tall as its content, since a ScrollView otherwise grows to fill
 * its parent. The font sizes are missing here because they come from the chosen size.
 */
const styles = StyleSheet.create({
  pager: { flexGrow: 0 },
  page: { alignItems: 'center', paddingHorizontal: dims.horizontalSpace, gap: 8 },
  title: { ...face(font.heading4), textAlign: 'center', color: color.neutral.x700 },
  message: {
    fontFamily: font.family.primary.light,
    fontWeight: font.weight.light,
    textAlign: 'center',
    color: color.brand.accent,
  },
  dots: { flexDirection: 'row', justifyContent: 'center', gap: 8, marginTop: 16 },
  dot: { backgroundColor: color.neutral.x300 },
  here: { backgroundColor: color.brand.primary },
});
