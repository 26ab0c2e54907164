/** How a list comes in: a little smaller and unseen, then in place. */
export const growing = {
  animationName: {
    from: { opacity: 0, transform: [{ scale: 0.95 }] },
    to: { opacity: 1, transform: [{ scale: 1 }] },
  },
  animationDuration: 250,
  animationDelay: 250,
  animationFillMode: 'both',
} as const;
