/*
 * Declares the props of the profile screens and opens them. A user's profile opens as a modal of
 * its own, while the other screens are pushed onto the screen whose `componentId` the caller
 * passes, with a title that is fixed, supplied or built from the data.
 */
import type { Badge, Card, CardTemplate, ShowcaseSticker, StickerTemplate } from '@/data/records';
import { screen } from '@/navigation/navigator';
import { openBareModal, pushTitled } from '@/navigation/open';
import { t } from '@/translations/t';

declare module '@/navigation/types' {
  interface ScreenProps {
    /** The signed-in user's places in the leaderboards. */
    'nuvra.profile.screens.Home': Record<never, never>;
    'nuvra.profile.screens.UserProfile': { userId: number };
    'nuvra.profile.screens.UserBadges': { userId: number };
    'nuvra.profile.screens.UserBadge': {
      /** An entry for each time that the user has earned the badge, or one without an `id` if they never have. */
      badges: Badge[];
    };
    'nuvra.screens.profile.UserMarketListings': { userId: number; username: string };
    'nuvra.profile.screens.ViewShowcaseItem': {
      /**
       * TypeScript doesn't link `item` to `template`, so the caller must pair a card with a card
       * template and a sticker with a sticker template.
       */
      item: Card | ShowcaseSticker;
      template: CardTemplate | StickerTemplate;
    };
  }
}

export function openUserProfile(userId: number): void {
  // Used both as the screen's name and as its component ID, so the ID is the same whichever user
  // is shown.
  const id = 'nuvra.profile.screens.UserProfile';
  openBareModal(screen(id, { userId }, { id }), { presentation: 'overFullScreen' });
}

export function openOwnStats(componentId: string, title = t('Leaderboards', 'Leaderboards')): void {
  pushTitled(componentId, screen('nuvra.profile.screens.Home'), title);
}

export function openUserBadges(componentId: string, user: { id: number; username: string }): void {
  // For the username `rival`, the English title is `rival’s Badges & Awards`. The screen itself
  // receives only the user's ID.
  const title = `${user.username}’s ${t('screenTitle_usersBadgesAndAwards', 'Badges & Awards')}`;
  pushTitled(componentId, screen('nuvra.profile.screens.UserBadges', { userId: user.id }), title);
}

export function openUserBadge(componentId: string, badges: Badge[]): void {
  pushTitled(componentId, screen('nuvra.profile.screens.UserBadge', { badges }), '');
}

export function openUserMarketListings(componentId: string, user: { id: number; username: string }): void {
  // Here the screen gets the username too, besides its use in the title.
  const listings = screen('nuvra.screens.profile.UserMarketListings', {
    userId: user.id,
    username: user.username,
  });
  pushTitled(componentId, listings, `${user.username}’s Market Listings`);
}

export function openShowcaseItem(
  componentId: string,
  item: Card | ShowcaseSticker,
  template: CardTemplate | StickerTemplate,
): void {
  // The title comes from the template and not from the item.
  pushTitled(
    componentId,
    screen('nuvra.profile.screens.ViewShowcaseItem', { item, template }),
    template.title,
  );
}
