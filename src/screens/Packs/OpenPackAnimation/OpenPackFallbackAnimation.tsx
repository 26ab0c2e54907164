/*
 * Plays a pack opening from still images and a looping background video: the pack cracks three
 * times, bursts, and the screen floods with light. The visible motion comes from the styles in the
 * motion module, while timers started on mount add the haptics and report the end. Cracks and
 * haptics share the same times, which keeps them in step. A press skips the rest by reporting the
 * end at once.
 */
import faceitParticles from '@assets/images/backgrounds/faceitparticles.mp4';
import particlesVideo from '@assets/images/backgrounds/vidparticles.mp4';
import crack1 from '@assets/images/packs/assets/crack-1.png';
import light1 from '@assets/images/packs/assets/crack-1-light.png';
import crack2 from '@assets/images/packs/assets/crack-2.png';
import light2 from '@assets/images/packs/assets/crack-2-light.png';
import crack3 from '@assets/images/packs/assets/crack-3.png';
import light3 from '@assets/images/packs/assets/crack-3-light.png';
import lightLeak from '@assets/images/packs/assets/light-leak.jpg';
import particles from '@assets/images/packs/assets/particles.png';
import { useEffect, useEffectEvent, useState } from 'react';
import { Pressable, StyleSheet, useWindowDimensions, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { Halo } from '@/components/reveal/light/Halo';
import { Rays } from '@/components/reveal/light/Rays';
import { imageSourceFromList } from '@/components/ui/images';
import { PlatformImage } from '@/components/ui/PlatformImage';
import type { PackTemplate } from '@/data/records';
import { impact } from '@/platform/haptics';
import { acceptPress } from '@/platform/repeatedTaps';
import { VideoView } from '@/platform/VideoView';
import { colors } from '@/theme/colors';
import { t } from '@/translations/t';
import { cracking, motion, TIMES } from './motion';

interface Props {
  packTemplate: PackTemplate;
  /** Color of the light, which hints at the best item in the pack. Later changes are ignored. */
  color: string;
  /**
   * Called at the end or on an accepted press. A press doesn't stop the timers, only unmounting
   * does, so the parent has to remove this component in response or it gets a second call.
   */
  onEnd: () => void;
}

/**
 * Compared with the whole name of the template, so any other spelling gets the general particles
 * video.
 */
const FACEIT_PACKS = ['Champions', 'Legends', 'Challengers'].map((name) => `FaceIt Major 2018 ${name} Pack`);

/**
 * Each time is used three times: for the haptic impact, for the start of the crack's style and as
 * its React key. The times must therefore differ from each other. The impacts get stronger from
 * crack to crack.
 */
const CRACKS = [
  { image: crack1, light: light1, at: TIMES.cracks[0], strength: 'light' },
  { image: crack2, light: light2, at: TIMES.cracks[1], strength: 'medium' },
  { image: crack3, light: light3, at: TIMES.cracks[2], strength: 'heavy' },
] as const;

/** The animation for packs without a video, or whose video can't be played. */
export function OpenPackFallbackAnimation({ packTemplate, color: initialColor, onEnd }: Props) {
  // The state keeps the color of the first render, so the light can't change its color in the
  // middle of the animation.
  const [color] = useState(initialColor);
  const { width, height } = useWindowDimensions();
  // The background stays transparent until the video is ready to play, so no empty frame is seen
  // before it.
  const [hasBackground, setHasBackground] = useState(false);
  // Lets the timer call the latest onEnd without making it a dependency of the effect. As a
  // dependency, each new function from the parent would clear the timers and start them all over,
  // late against the visible animation.
  const finish = useEffectEvent(onEnd);
  // Runs once per mount. All delays count from here rather than from the previous step, so a late
  // timer doesn't push back the following ones.
  useEffect(() => {
    const timers = [
      ...CRACKS.map(({ at, strength }) => setTimeout(() => impact(strength), at)),
      setTimeout(() => impact('heavy'), TIMES.burst),
      setTimeout(() => finish(), TIMES.end),
    ];
    // Needed when the animation is skipped: otherwise the phone would still vibrate, and the end
    // would be reported after the component is gone.
    return () => {
      for (const timer of timers) clearTimeout(timer);
    };
  }, []);

  // The light is wider than the screen and centered by its offsets. On a window of 400 by 800, its
  // size is 680, with left at -140 and top at 60. The stage cuts off what sticks out.
  const lightSize = width * 1.7;
  const centered = { left: (width - lightSize) / 2, top: (height - lightSize) / 2 };
  // Later children are drawn above earlier ones: background, light, pack with cracks, splinters,
  // and finally the flood of light that covers everything. The trembling, bursting and swelling
  // sit on nested views, because in a single style list a later transform or animation would
  // replace an earlier one instead of adding to it. The swelling is applied to the pack image and
  // to each crack alike, so that they grow together.
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={t('button_skipAnimation', 'SKIP ANIMATION')}
      onPress={(event) => acceptPress(event, { shortCooldown: true }) && onEnd()}
      style={styles.stage}
    >
      <Animated.View style={[styles.background, motion.backgroundFade, { opacity: hasBackground ? 1 : 0 }]}>
        <VideoView
          source={FACEIT_PACKS.includes(packTemplate.name) ? faceitParticles : particlesVideo}
          muted
          loop
          onReady={() => setHasBackground(true)}
          style={styles.fill}
        />
      </Animated.View>
      <Animated.View style={[styles.light, centered, motion.turningRays]}>
        <Rays color={color} size={lightSize} />
      </Animated.View>
      <Animated.View style={[styles.light, centered, motion.growingLight]}>
        <Halo color={color} size={lightSize} />
      </Animated.View>
      <Animated.View style={motion.trembling}>
        <Animated.View style={[styles.pack, { width: width - 24 }, motion.bursting]}>
          <Animated.View style={[styles.border, motion.swelling]}>
            <PlatformImage
              source={imageSourceFromList(packTemplate.images, { name: 'image' })}
              contentFit="contain"
              style={styles.image}
            />
          </Animated.View>
          {CRACKS.map(({ image, light, at }) => (
            <Animated.View key={at} style={[styles.crack, { width }, motion.swelling]}>
              <Animated.View style={[styles.fill, cracking(at)]}>
                <PlatformImage
                  source={light}
                  contentFit="contain"
                  tintColor={color}
                  style={StyleSheet.absoluteFill}
                />
                <PlatformImage source={image} contentFit="contain" style={styles.fill} />
              </Animated.View>
            </Animated.View>
          ))}
        </Animated.View>
      </Animated.View>
      <Animated.View pointerEvents="none" style={[StyleSheet.absoluteFill, motion.splinters]}>
        <PlatformImage source={particles} contentFit="cover" style={{ width, height }} />
      </Animated.View>
      <Animated.View pointerEvents="none" style={[styles.leak, motion.flooding]}>
        <PlatformImage source={lightLeak} contentFit="cover" style={styles.fill} />
        <View style={[StyleSheet.absoluteFill, { backgroundColor: color, opacity: 0.4 }]} />
        <Animated.View style={[StyleSheet.absoluteFill, styles.white, motion.blinding]} />
      </Animated.View>
    </Pressable>
  );
}

/**
 * The crack layers lie on top of the pack at its full height, but as wide as the window: with a
 * width of 400, the pack is 376 wide and about 616 high. The leak reaches beyond the stage on all
 * sides, by 168 at the top and bottom of a window 800 high, so its edges stay out of sight.
 */
const styles = StyleSheet.create({
  stage: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center', overflow: 'hidden' },
  background: { position: 'absolute', top: 0, left: 0, width: '100%', height: '100%' },
  white: { backgroundColor: colors.white },
  light: { position: 'absolute' },
  pack: { aspectRatio: 0.61, alignItems: 'center', justifyContent: 'center' },
  border: { height: '100%', aspectRatio: 0.5, alignItems: 'center', justifyContent: 'center' },
  image: { width: '100%', aspectRatio: 0.61 },
  crack: { position: 'absolute', top: 0, bottom: 0 },
  fill: { width: '100%', height: '100%' },
  leak: { position: 'absolute', top: '-21%', bottom: '-21%', left: '-10%', right: '-10%' },
});
