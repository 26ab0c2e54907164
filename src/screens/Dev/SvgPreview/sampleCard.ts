import type { CardTemplate } from '@/data/records';

const STATS = ['RAT', 'ACC', 'IMP', 'AST', 'ENT', 'UTL', 'EXP'];

const stat = (name: string, index: number) => {
  const x = 96 + index * 118;
  return `
  <g id="stat-${name.toLowerCase()}">
    <text x="${x}" y="1150" font-size="44" font-weight="900" fill="#fff" text-anchor="middle">${84 - index * 3}</text>
    <text x="${x}" y="1184" font-size="20" font-weight="700" fill="#0baaaa" text-anchor="middle">${name}</text>
    <path id="boost-${name.toLowerCase()}" d="M${x - 12} 1092L${x} 1076 ${x + 12} 1092Z" fill="#17ca7d"/>
  </g>`;
};

/** All graphics are inline, because an SVG image can't load other images. */
export const SAMPLE_SVG = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 900 1340" font-family="sans-serif">
  <defs>
    <clipPath id="card"><rect width="900" height="1340" rx="30"/></clipPath>
    <linearGradient id="ground" x1="0" y1="0" x2="1" y2="1">
      <stop offset="0" stop-color="#0b5c6b"/>
      <stop offset="1" stop-color="#08090d"/>
    </linearGradient>
  </defs>
  <g id="player-picture" clip-path="url(#card)">
    <rect width="900" height="1340" fill="url(#ground)"/>
    <path d="M420 0H660L180 1340H-60Z" fill="#0baaaa" opacity="0.35"/>
    <path d="M130 960C150 760 300 700 450 700S750 760 770 960Z" fill="#171a26"/>
    <rect x="385" y="560" width="130" height="190" rx="60" fill="#b9805c"/>
    <ellipse cx="450" cy="430" rx="170" ry="210" fill="#c98f69"/>
    <path d="M270 420C250 200 360 150 470 160S660 230 630 420C590 300 520 290 450 300S310 330 270 420Z" fill="#15161f"/>
    <rect y="880" width="900" height="460" fill="#08090d" opacity="0.85"/>
  </g>
  <g id="team-logo">
    <path d="M60 60H170V130L115 180 60 130Z" fill="#c90a46"/>
  </g>
  <g id="flag">
    <rect x="756" y="64" width="84" height="28" fill="#fff"/>
    <rect x="756" y="92" width="84" height="28" fill="#c90a46"/>
  </g>
  <text id="handle" x="60" y="990" font-size="110" font-weight="900" fill="#fff">MAROLA</text>
  <text id="name" x="64" y="1036" font-size="32" fill="#b7b7b7">Ana Marola</text>
  <text id="rank" x="840" y="990" font-size="60" font-weight="900" fill="#0baaaa" text-anchor="end">#7</text>
  <text id="mint" x="840" y="1280" font-size="40" font-weight="700" fill="#fff" text-anchor="end">A57</text>
  <g id="stats">${STATS.map(stat).join('')}
  </g>
  <path id="signature" visibility="hidden" d="M200 760C300 600 340 860 420 720S600 800 700 690" fill="none" stroke="#fff" stroke-width="10"/>
</svg>`;

const SEASON = '2022';

export function templateOf(svg: string): CardTemplate {
  // In data URLs, Android only supports base64 images. `btoa` only encodes bytes, so convert the text to UTF-8 first.
  const bytes = encodeURIComponent(svg).replace(/%(..)/g, (_, code) =>
    String.fromCharCode(Number.parseInt(code, 16)),
  );
  const image = `data:image/svg+xml;base64,${btoa(bytes)}`;
  return {
    id: 0,
    uuid: '',
    title: 'Preview',
    cardType: 'player',
    categoryId: 1,
    treatmentId: 0,
    properties: { season: SEASON },
    season: { id: SEASON, name: `Season ${SEASON}` },
    rarity: '',
    cardRarity: '',
    card_rarity: '',
    inCirculation: 0,
    limitedEdition: false,
    images: { size102: image, size201: image, size402: image },
    treatment: {
      id: 0,
      name: 'Preview',
      categoryId: 1,
      active: true,
      tier: 'Common',
      designation: 'Player',
      season: SEASON,
      variation: 'standard',
      images: [],
      videos: [],
    },
  };
}
