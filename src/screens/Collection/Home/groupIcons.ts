/*
 * Maps the name of a collection group to the icon shown for it, with the core icon as the
 * fallback. The images are imported statically, so they are bundled with the app and a lookup is
 * immediate.
 */
import craftingIcon from '@assets/images/icons/crafting_icon.png';
import eventsIcon from '@assets/images/icons/set_events_icon.png';
import limitedIcon from '@assets/images/icons/set_limited_icon.png';
import physicalIcon from '@assets/images/icons/set_physical_icon.png';
import redeemableIcon from '@assets/images/icons/set_redeemable_icon.png';
import rewardsIcon from '@assets/images/icons/set_rewards_icon.png';
import specialIcon from '@assets/images/icons/set_special_icon.png';
import stickerIcon from '@assets/images/icons/set_sticker_icon.png';
import teamsIcon from '@assets/images/icons/set_teams_icon.png';
import headlinersIcon from '@assets/images/icons/starSingle_icon.png';
import spinnerIcon from '@assets/images/icons/wheel_icon.png';
import partnerIcon from '@assets/images/icons/zuq_icon.png';
import coreIcon from '@assets/images/logos/brivo-light.png';

/**
 * The keys must match the group names exactly, capitals and spaces included: 'Limited Editions'
 * finds its icon, while 'limited editions' would fall through to the core icon. An undefined group
 * takes the same fallback, so callers needn't check first.
 */
const GROUP_ICONS = new Map([
  ['Loadout', partnerIcon],
  ['Teams', teamsIcon],
  ['Physical', physicalIcon],
  ['Events', eventsIcon],
  ['Limited Editions', limitedIcon],
  ['Special Editions', specialIcon],
  ['Crafting', craftingIcon],
  ['Rewards', rewardsIcon],
  ['Redeemable', redeemableIcon],
  ['The Headliners', headlinersIcon],
  ['Stickers', stickerIcon],
  ['Spinner', spinnerIcon],
]);

/** The service may add groups at any time. Without an icon of their own, they get that of the core group. */
export const groupIcon = (group: string | undefined) => GROUP_ICONS.get(group ?? '') ?? coreIcon;
