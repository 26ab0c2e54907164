/*
 * Lists the app's small icons by file name and turns an entry into a drawing that can be rendered.
 * An entry names a Phosphor icon or brings its own SVG, which the helpers at the top compose on
 * the same 256 x 256 grid. Those helpers are constants that run while the table is being built, so
 * they have to stay above it. The keys become part of a file path, which is why some contain a
 * folder or `../`. Several helpers use the mask id `m`, so don't combine two of them in one image.
 */
import { coin } from '../../service/art/coins';
import { iconShapes } from '../../service/art/icons';
import type { Drawing } from './render';

/** A Phosphor icon, or custom shapes of the same size (256 x 256). */
interface Icon {
  /**
   * Name passed to `iconShapes`. It is ignored if `shapes` is set.
   */
  icon?: string;
  /** The custom shapes, as SVG. */
  shapes?: string;
  /** Width and height in points. */
  size?: number;
  /**
   * Only applies to `icon`, and is white by default. Custom shapes contain their own colors, so
   * setting it next to `shapes` changes nothing.
   */
  color?: string;
  /** How much of the edge to cut off, to make small symbols larger. */
  crop?: number;
}

/**
 * A slanted bar whose top edge lies 70 units further right than its bottom edge. The white outline
 * stays the same for each `fill`, so the empty and the full version have the same size and can
 * replace each other in place.
 */
const notch = (fill: string) =>
  `<path d="M104 44H222L152 212H34Z" fill="${fill}" stroke="#fff" stroke-width="18" stroke-linejoin="round"/>`;

/**
 * Outline of a pack with a zigzag edge at the top and the bottom. It is a closed path, so further
 * closed paths can be appended to it, which `pack` uses to cut holes.
 */
const PACK =
  'M56 44 72 30 86 44 100 30 114 44 128 30 142 44 156 30 170 44 184 30 200 44V212L184 226 170 212 156 226 142 212 128 226 114 212 100 226 86 212 72 226 56 212Z';
/**
 * A diamond around the center of the grid, at 128, 128. It is a hole in the filled packs and a
 * solid shape in the outlined one.
 */
const GEM = 'M128 92 158 128 128 164 98 128Z';
/**
 * With the even-odd rule, areas inside both the outline and an inner path stay empty, which cuts
 * out the gem and two strips. The stroke also runs along the edges of these holes and covers 3
 * units on each side, so a strip 10 units high leaves a gap of 4. Keep that in mind when changing
 * the stroke width.
 */
const pack = (filled: boolean) =>
  filled
    ? `<path fill-rule="evenodd" d="${PACK}${GEM}M56 62H200V72H56ZM56 184H200V194H56Z" fill="#fff" stroke="#fff" stroke-width="6" stroke-linejoin="round"/>`
    : `<path d="${PACK}" fill="none" stroke="#fff" stroke-width="16" stroke-linejoin="round"/><path d="${GEM}" fill="#fff" stroke="#fff" stroke-width="8" stroke-linejoin="round"/>`;
/**
 * The body is squeezed and moved down, so its straight top edge ends up at 74 × 0.9 + 30 = 96.6.
 * The torn strip above it reaches down to 84 on the left and only 50 on the right, so the gap
 * widens to the right.
 */
const openPack = `<g transform="translate(0 30) scale(1 0.9)"><path fill-rule="evenodd" d="M56 74H200V212L184 226 170 212 156 226 142 212 128 226 114 212 100 226 86 212 72 226 56 212Z${GEM}" fill="#fff"/></g>
  <path d="M52 66 66 50 82 60 94 44 110 54 122 38 138 48 150 32 166 42 178 26 196 34V50L56 84Z" fill="#fff"/>`;

/**
 * Two cards, the back one tilted by 12° around its own center. The mask hides the part of it
 * behind the front card plus a margin: the black area is 16 units larger on each side, of which
 * the front card's stroke covers 8, so 8 remain as a gap. Without it, two filled cards would merge
 * into one white shape.
 */
const cards = (filled: boolean) => `
  <defs><mask id="m"><rect width="256" height="256" fill="#fff"/><rect x="84" y="46" width="144" height="192" rx="26" fill="#000"/></mask></defs>
  <g mask="url(#m)"><rect x="40" y="30" width="120" height="168" rx="18" transform="rotate(-12 100 114)" fill="${filled ? '#fff' : 'none'}" stroke="#fff" stroke-width="16"/></g>
  <rect x="100" y="62" width="112" height="160" rx="16" fill="${filled ? '#fff' : 'none'}" stroke="#fff" stroke-width="16"/>`;

const exchange = (filled: boolean) => {
  // Scaled to 0.58, the icon is about 148 units wide, so moving it by 54 centers it. It is black
  // if filled, because black parts of a mask are cut out, and white if it is drawn directly.
  const arrows = `<g transform="translate(54 54) scale(0.58)">${iconShapes('arrows-left-right-bold', filled ? '#000' : '#fff')}</g>`;
  // The filled circle has a radius of 108. The outlined one has 98 plus half of its stroke, 106 in
  // total, so the tab's icon hardly changes size when it becomes active.
  return filled
    ? `<defs><mask id="m"><rect width="256" height="256" fill="#fff"/>${arrows}</mask></defs><circle cx="128" cy="128" r="108" fill="#fff" mask="url(#m)"/>`
    : `<circle cx="128" cy="128" r="98" fill="none" stroke="#fff" stroke-width="16"/>${arrows}`;
};

/**
 * Four black lines in the mask divide the disc into eight sectors, and the black circle makes room
 * for the hub. The hub, the rim and the pointer are drawn without the mask, so the lines don't cut
 * through them. Between the disc's radius of 92 and the rim's inner edge at 98, a gap of 6
 * remains.
 */
const wheel = `
  <defs><mask id="m"><rect width="256" height="256" fill="#fff"/><g stroke="#000" stroke-width="12"><path d="M128 20V236M20 128H236M52 52 204 204M204 52 52 204"/></g><circle cx="128" cy="134" r="36" fill="#000"/></mask></defs>
  <circle cx="128" cy="134" r="92" fill="#fff" mask="url(#m)"/><circle cx="128" cy="134" r="20" fill="#fff"/>
  <circle cx="128" cy="134" r="104" fill="none" stroke="#fff" stroke-width="12"/><path d="M104 8H152L128 56Z" fill="#fff"/>`;

/**
 * `x` is the left edge. The bullet is 48 wide with its tip in the middle, at `x + 24`, and a gap
 * of 12 separates it from its base.
 */
const bullet = (x: number) =>
  `<path d="M${x} 168V92C${x} 62 ${x + 14} 42 ${x + 24} 30 ${x + 34} 42 ${x + 48} 62 ${x + 48} 92V168Z" fill="#fff"/><rect x="${x}" y="180" width="48" height="40" rx="6" fill="#fff"/>`;
/**
 * The bullets are 20 units apart, with 36 left on both sides. `map` also passes the index, so a
 * second parameter of `bullet` would receive it.
 */
const bullets = [36, 104, 172].map(bullet).join('');

/** Colors of the stars at a quest's four levels. */
const TIER_COLORS = ['#b97440', '#b2b6be', '#f5c451', '#ff4f84'];
/**
 * `x` and `y` are the star's center. The icon fills a grid of 256, so it is scaled by `size / 256`
 * and moved back by half its size: a size of 230 at 128, 128 starts at 13.
 */
const star = (x: number, y: number, size: number, color: string) =>
  `<g transform="translate(${x - size / 2} ${y - size / 2}) scale(${size / 256})">${iconShapes('star-fill', color)}</g>`;
/**
 * Any count other than 1 or 2 draws three stars. The squares around neighboring stars overlap a
 * little, for example by 28 units with two stars of 140 whose centers are 112 apart.
 */
const stars = (count: number, color: string) =>
  (count === 1
    ? [star(128, 128, 230, color)]
    : count === 2
      ? [star(72, 128, 140, color), star(184, 128, 140, color)]
      : [star(128, 78, 132, color), star(66, 180, 132, color), star(190, 180, 132, color)]
  ).join('');

/**
 * Creates twelve icons, one for each color and count. Levels in the names start at 1, so the last
 * color with two stars becomes `lvl4-2starComplete_icon`. `as const` keeps each pair a tuple,
 * which `Object.fromEntries` needs to infer the type of the values.
 */
const tierStars = Object.fromEntries(
  TIER_COLORS.flatMap((color, tier) =>
    [1, 2, 3].map(
      (count) =>
        [`lvl${tier + 1}-${count}starComplete_icon`, { shapes: stars(count, color), size: 30 }] as const,
    ),
  ),
);

/**
 * Cuts a circle out of the icon's lower right and puts a smaller icon there. The badge is 256 ×
 * 0.41, about 105 units wide, so its center lies at about 190, 188, the same as the circle's.
 * Change the circle, the position and the scale together, or the badge moves out of its gap.
 */
const withBadge = (icon: string, badge: string) => `
  <defs><mask id="m"><rect width="256" height="256" fill="#fff"/><circle cx="190" cy="188" r="62" fill="#000"/></mask></defs>
  <g mask="url(#m)">${iconShapes(icon)}</g><g transform="translate(138 136) scale(0.41)">${iconShapes(badge)}</g>`;

/** Size of icons that are also used on empty pages, in points. */
const EMPTY_PAGE = 44;

/**
 * Icons by their file name in `assets/images/icons/`. Phosphor icons without a `color` are white, so that the app can
 * tint them.
 */
export const ICONS: Record<string, Icon> = {
  // Icons of the tabs.
  home_icon_blank: { icon: 'house', size: 26 },
  home_icon_blank_active: { icon: 'house-fill', size: 26 },
  library_icon_blank: { shapes: cards(false), size: 26 },
  library_icon_blank_active: { shapes: cards(true), size: 26 },
  play_icon_blank: { icon: 'game-controller', size: 26 },
  play_icon_blank_active: { icon: 'game-controller-fill', size: 26 },
  packs_icon_blank: { shapes: pack(false), size: 26 },
  packs_icon_blank_active: { shapes: pack(true), size: 26 },
  exchange_icon_blank: { shapes: exchange(false), size: 26 },
  exchange_icon_blank_active: { shapes: exchange(true), size: 26 },

  chevron_left: { icon: 'caret-left-bold', crop: 24 },
  'chevron-right': { icon: 'caret-right-bold', crop: 32 },
  chevron_down: { icon: 'caret-down-bold', crop: 32 },
  back_icon: { icon: 'arrow-left-bold' },
  back_circle: {
    size: 40,
    shapes: `<circle cx="128" cy="128" r="104" fill="#08090d" stroke="#1f2333" stroke-width="6"/><g transform="translate(73 73) scale(0.43)">${iconShapes('caret-left-bold', '#a9adbd')}</g>`,
  },
  close_icon: { icon: 'x-bold', crop: 24 },
  menu_icon: { icon: 'list-bold' },
  more_icon: { icon: 'caret-up-down-bold' },
  search_icon: { icon: 'magnifying-glass-bold' },
  filter_icon: { icon: 'sliders-horizontal-bold' },
  sort_icon: { icon: 'sort-ascending-bold' },
  refresh_icon: { icon: 'arrows-clockwise-bold' },
  flip_icon: { icon: 'arrows-left-right-bold' },
  edit_icon: { icon: 'pencil-simple-fill' },
  settings_icon: { icon: 'gear-six-fill' },
  bell_icon: { icon: 'bell-fill', size: EMPTY_PAGE },
  plus_icon: { icon: 'plus-bold' },
  plus_circle_icon: { icon: 'plus-circle-fill' },
  minus_icon: { icon: 'minus-bold' },
  trash_icon: { icon: 'trash-fill' },
  share_icon: { icon: 'share-network-fill' },
  copy_icon: { icon: 'copy-fill' },
  camera_icon: { icon: 'camera-fill' },
  qr_icon: { icon: 'qr-code', size: 36 },
  eye_icon: { icon: 'eye-fill' },
  eye_closed_icon: { icon: 'eye-slash-fill' },
  logout_icon: { icon: 'sign-out-bold' },
  offline_icon: { icon: 'wifi-slash-bold' },

  verify_icon: { icon: 'seal-check-fill' },
  check_icon: { icon: 'check-bold' },
  full_check_circle_icon: { icon: 'check-circle-fill', size: 80 },
  info_icon: { icon: 'info-fill' },
  warning_icon: { icon: 'warning-fill' },
  lock_icon: { icon: 'lock-simple-fill' },
  slash_icon: { icon: 'prohibit-bold' },
  clock_icon: { icon: 'clock-fill' },
  star_icon: { icon: 'star-fill' },
  signature: { icon: 'signature-bold' },
  signed_icon: { icon: 'signature-bold' },
  premium_icon: { icon: 'sketch-logo-fill' },
  confetti: { icon: 'confetti-fill', color: '#f5c451' },
  starSingle_icon: { icon: 'star-fill', size: 32 },
  starSingleComplete_icon: { shapes: stars(1, '#f5c451'), size: 30 },
  ...tierStars,

  nuvcoin_icon: { shapes: coin('nuvcoin'), size: 40 },
  nuvtoken_icon: { shapes: coin('silvercoin'), size: 40 },
  nuvboost_icon: { shapes: coin('boost'), size: 40 },
  '../crafting/speed_boost_icon': { shapes: coin('boost'), size: 40 },
  dollar_icon: { icon: 'currency-dollar-bold' },

  user: { icon: 'user-fill' },
  user_circle_icon: { icon: 'user-circle-fill', color: '#65697b', size: 60 },
  profile_icon: { icon: 'user-fill' },
  team_icon: { icon: 'users-three-fill', size: EMPTY_PAGE },
  chat_icon: { icon: 'chat-circle-dots-fill' },
  challenge_icon: { icon: 'sword-fill', size: EMPTY_PAGE },

  packs_icon: { shapes: pack(true) },
  pack_icon: { shapes: pack(true), size: EMPTY_PAGE },
  library_icon: { shapes: cards(true) },
  market_icon: { icon: 'storefront-fill', size: EMPTY_PAGE },
  market_plus_icon: { shapes: withBadge('storefront-fill', 'plus-bold') },
  market_remove_icon: { shapes: withBadge('storefront-fill', 'x-bold') },
  sellback_icon: { icon: 'hand-withdraw-fill' },
  buy_icon: { icon: 'tray-arrow-down-fill' },
  sell_icon: { icon: 'tray-arrow-up-fill' },
  listed_icon: { icon: 'list-checks-bold' },
  buyoffer_icon: { icon: 'hand-coins-fill', size: EMPTY_PAGE },
  trade_icon: { shapes: exchange(true), size: 40 },
  redeemable_icon: { icon: 'gift-fill' },

  achievement_icon_alert: { icon: 'trophy-fill' },
  market_purchase_icon: { icon: 'shopping-cart-simple-fill' },
  market_sale_icon: { icon: 'tag-fill' },
  pack_open: { shapes: openPack },
  trade_accepted_icon: { icon: 'handshake-fill', size: EMPTY_PAGE },
  trade_declined_icon: { icon: 'hand-palm-fill' },
  trade_sent_icon: { icon: 'paper-plane-tilt-fill' },
  gift_received_icon: { icon: 'gift-fill' },
  gift_sent_icon: { shapes: withBadge('gift-fill', 'arrow-up-bold') },

  eth_icon: { icon: 'currency-eth-fill' },
  blockchainCheck_icon: { shapes: withBadge('cube-fill', 'check-bold') },
  blockchainPlus_icon: { shapes: withBadge('cube-fill', 'plus-bold') },
  blockchainDownload_icon: { shapes: withBadge('cube-fill', 'arrow-down-bold') },
  blockchainUpload_icon: { shapes: withBadge('cube-fill', 'arrow-up-bold') },

  score_icon: { icon: 'trophy-fill' },
  rank_icon: { icon: 'ranking-fill' },
  leaderboard_icon: { icon: 'ranking-fill' },
  leaderboards_icon: { icon: 'trophy-fill' },
  achievements_icon: { icon: 'trophy-fill' },
  stats_icon: { icon: 'chart-bar-fill' },
  history_icon: { icon: 'clock-counter-clockwise-bold', size: EMPTY_PAGE },
  certificate_icon: { icon: 'certificate-fill' },
  crafting_icon: { icon: 'hammer-fill' },
  wheel_icon: { shapes: wheel },
  skull_icon: { icon: 'skull-fill' },
  play_icon: { icon: 'play-fill' },
  pause_icon: { icon: 'pause-fill' },
  notch_empty_icon: { shapes: notch('none') },
  notch_full_icon: { shapes: notch('#fff') },
  notch_empty_large_icon: { shapes: notch('none'), size: 48 },
  notch_full_large_icon: { shapes: notch('#fff'), size: 48 },
  'roles/role_rifler': { shapes: bullets, size: 50 },
  'roles/role_sniper': { icon: 'crosshair-fill', size: 50 },
  'roles/role_support': { icon: 'shield-plus-fill', size: 50 },
  'roles/role_entry': { icon: 'lightning-fill', size: 50 },
  'roles/role_flex': { icon: 'shuffle-angular-bold', size: 50 },

  // Icons for the Library's groups of collections.
  set_teams_icon: { icon: 'users-three-fill', size: 32 },
  set_physical_icon: { icon: 'identification-card-fill', size: 32 },
  set_events_icon: { icon: 'calendar-star-fill', size: 32 },
  set_limited_icon: { icon: 'crown-simple-fill', size: 32 },
  set_special_icon: { icon: 'sparkle-fill', size: 32 },
  set_rewards_icon: { icon: 'medal-fill', size: 32 },
  set_redeemable_icon: { icon: 'gift-fill', size: 32 },
  set_sticker_icon: { icon: 'sticker-fill', size: 32 },
  set_core_icon: { icon: 'stack-fill', size: 32 },

  twitch_icon: { icon: 'twitch-logo-fill', size: 32 },
  apple_icon: { icon: 'apple-logo-fill' },
  discord_icon: { icon: 'discord-logo-fill' },
  twitter_icon: { icon: 'x-logo-bold' },
  instagram_icon: { icon: 'instagram-logo-fill' },
  facebook_icon: { icon: 'facebook-logo-fill' },
  youtube_icon: { icon: 'youtube-logo-fill' },
};

/**
 * Crops by narrowing the view box while the size stays the same, which enlarges what remains: a
 * crop of 32 shows 192 of 256 units, so the symbol becomes a third larger. The default of 6 also
 * applies to custom shapes, so whatever they draw within 6 units of the edge is lost. The crop has
 * to stay below 128, where nothing would be left.
 */
export function drawIcon({ icon, shapes, size = 24, color = '#fff', crop = 6 }: Icon): Drawing {
  return {
    width: size,
    height: size,
    viewBox: `${crop} ${crop} ${256 - 2 * crop} ${256 - 2 * crop}`,
    body: shapes ?? iconShapes(icon ?? '', color),
  };
}
