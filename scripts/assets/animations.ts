import { celebration, particles } from './confetti';
import { type Animation, box, ellipse, fill, group, type Layer, path, stroke, trim } from './lottie';

const PINK = '#e3174f';
const TEAL = '#0baaaa';
const GOLD = '#ffb02e';

function sparks(center: number, reach: number, colors: string[], start: number, count = 10): Layer[] {
  return Array.from({ length: count }, (_, index) => {
    const angle = (index / count) * Math.PI * 2 + 0.3;
    const distance = reach * (index % 2 ? 1 : 0.8);
    const at = (radius: number): [number, number] => [
      center + Math.cos(angle) * radius,
      center + Math.sin(angle) * radius,
    ];
    return {
      name: `spark ${index}`,
      content: [
        group([ellipse(center * (index % 2 ? 0.11 : 0.17)), fill(colors[index % colors.length] ?? PINK)]),
      ],
      transform: {
        position: { [start]: at(reach * 0.45), [start + 16]: at(distance) },
        scale: { [start]: [0, 0], [start + 5]: [100, 100], [start + 18]: [0, 0] },
      },
    };
  });
}

function checkMark(name: string, color: string, size = 150): Animation {
  const middle = size / 2;
  const unit = size / 150;
  return {
    name,
    width: size,
    height: size,
    end: 45,
    layers: [
      {
        name: 'tick',
        content: [
          group([path('M-21 2L-6 17L23 -15'), trim({ 9: 0, 20: 100 }), stroke('#ffffff', 9)], {
            scale: [unit * 100, unit * 100],
          }),
        ],
        transform: { position: [middle, middle] },
      },
      {
        name: 'disc',
        content: [group([ellipse(88 * unit), fill(color)])],
        transform: {
          position: [middle, middle],
          scale: { 0: [0, 0], 9: [112, 112], 14: [100, 100] },
        },
      },
      {
        name: 'ring',
        content: [group([ellipse(88 * unit), stroke(color, 4 * unit)])],
        transform: {
          position: [middle, middle],
          scale: { 8: [100, 100], 24: [160, 160] },
          opacity: { 0: 0, 8: 0, 9: 70, 24: 0 },
        },
      },
      ...sparks(middle, middle * 0.92, [color, '#ffffff', GOLD], 10),
    ],
  };
}

const fullscreenAlert: Animation = {
  name: 'notice',
  width: 200,
  height: 200,
  end: 60,
  layers: [
    {
      name: 'mark',
      content: [
        group([path('M-13 20 L-13 -8 L13 20 L13 -20'), trim({ 22: 0, 38: 100 }), stroke('#ffffff', 9)]),
      ],
      transform: { position: [100, 100] },
    },
    {
      name: 'card',
      content: [group([box([74, 106], 10), fill(PINK)]), group([box([84, 116], 14), fill('#ff7fa4')])],
      transform: {
        position: { 0: [100, 150], 14: [100, 96], 20: [100, 100] },
        scale: { 0: [0, 60], 10: [-100, 100], 20: [100, 100] },
        rotation: { 0: -24, 20: 0 },
        opacity: { 0: 0, 5: 100 },
      },
    },
    {
      name: 'glow',
      content: [group([ellipse(150), stroke(PINK, 3)])],
      transform: {
        position: [100, 100],
        scale: { 18: [40, 40], 40: [125, 125] },
        opacity: { 18: 0, 22: 80, 40: 0 },
      },
    },
    ...sparks(100, 94, [PINK, '#ffffff', GOLD, TEAL], 18, 12),
  ],
};

const arrow: Animation = {
  name: 'arrow',
  width: 90,
  height: 90,
  end: 40,
  layers: [0, 1].map((row) => ({
    name: `arrow ${row}`,
    content: [group([path('M-18 -9 L0 9 L18 -9'), stroke('#ffffff', 9)])],
    transform: {
      position: { 0: [45, 26 + row * 20], 20: [45, 40 + row * 20], 40: [45, 26 + row * 20] },
      opacity: row ? 100 : { 0: 25, 20: 80, 40: 25 },
    },
  })),
};

const swipe: Animation = {
  name: 'swipe',
  width: 360,
  height: 300,
  end: 75,
  layers: [
    {
      name: 'finger',
      content: [group([ellipse(40), fill('#ffffff')]), group([ellipse(62), stroke('#ffffff', 4)])],
      transform: {
        position: { 12: [200, 190], 45: [62, 170] },
        scale: { 4: [150, 150], 12: [100, 100], 45: [100, 100], 52: [150, 150] },
        opacity: { 4: 0, 12: 90, 45: 90, 52: 0 },
      },
    },
    {
      name: 'card',
      content: [
        group([box([54, 6], 3, [-22, 58]), fill('#ffffff')]),
        group([box([120, 170], 14), fill(PINK)]),
      ],
      transform: {
        position: { 14: [180, 150], 46: [40, 140] },
        rotation: { 14: 0, 46: -20 },
        opacity: { 0: 0, 6: 100, 36: 100, 48: 0 },
      },
    },
    {
      name: 'next card',
      content: [group([box([120, 170], 14), stroke('#ff7fa4', 4), fill('#3a1024')])],
      transform: {
        position: [180, 150],
        scale: { 20: [90, 90], 50: [100, 100] },
      },
    },
  ],
};

const trophy: Animation = {
  name: 'trophy',
  width: 200,
  height: 200,
  end: 60,
  layers: [
    {
      name: 'shine',
      content: [group([path('M-15 -34 L-9 0'), trim({ 20: 0, 30: 100 }), stroke('#fff3c9', 7)])],
      transform: { position: [100, 88] },
    },
    {
      name: 'cup',
      content: [
        group([
          path(
            'M-36 -44L36 -44C36 -22 34 -6 30 6C25 20 16 32 0 32C-16 32 -25 20 -30 6C-34 -6 -36 -22 -36 -44Z',
          ),
          fill(GOLD),
        ]),
        group([box([12, 30], 2, [0, 40]), fill('#c97a12')]),
        group([box([58, 13], 4, [0, 60]), fill(GOLD)]),
        group([path('M-34 -32C-44 -46 -58 -44 -58 -30C-56 -6 -42 8 -28 8'), stroke('#c97a12', 9)]),
        group([path('M34 -32C44 -46 58 -44 58 -30C56 -6 42 8 28 8'), stroke('#c97a12', 9)]),
      ],
      transform: {
        position: { 0: [100, 190], 14: [100, 92], 20: [100, 100] },
        scale: { 0: [30, 30], 14: [108, 108], 20: [100, 100] },
        rotation: { 20: 0, 26: -7, 32: 6, 38: 0 },
      },
    },
    ...sparks(100, 96, [GOLD, '#ffffff', PINK], 12, 12),
  ],
};

const trading: Animation = {
  name: 'trading',
  width: 60,
  height: 60,
  end: 40,
  layers: [-1, 1].map((side) => ({
    name: `arrow ${side}`,
    content: [group([path('M-16 0 L16 0'), path('M8 -8 L16 0 L8 8'), stroke(side < 0 ? TEAL : PINK, 5)])],
    transform: {
      position: {
        0: [30 - side * 26, 30 + side * 11],
        18: [30 + side * 3, 30 + side * 11],
        24: [30, 30 + side * 11],
      },
      scale: [side * 100, 100],
      opacity: { 0: 0, 10: 100 },
    },
  })),
};

const loading: Animation = {
  name: 'loading',
  width: 60,
  height: 60,
  end: 30,
  layers: [
    {
      name: 'arc',
      content: [group([ellipse(40), trim(70, 0), stroke('#65697b', 6)])],
      transform: {
        position: [30, 30],
        rotation: { steady: { 0: 0, 30: 360 } },
      },
    },
  ],
};

/** Lottie animations, by their file name in `assets/animations/`. */
export const ANIMATIONS: Record<string, Animation> = {
  notice: fullscreenAlert,
  particles,
  celebration,
  arrow,
  swipe,
  trophy,
  trading,
  loading,
  success: checkMark('success', TEAL),
  finished: { ...trophy, name: 'finished' },
  selected: checkMark('selected', PINK, 60),
  complete: checkMark('complete', TEAL, 60),
};
