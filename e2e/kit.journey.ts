import { journey } from './helpers/journey';

export default journey('The developer page with the UI components opens and shows toasts', async (user) => {
  await user.opensApp('/?screen=kit');
  await user.sees('PillButton');
  // Tall, so that the screenshot shows the whole page.
  await user.page.setViewportSize({ width: 390, height: 8000 });
  await user.takesScreenshot('UI components');

  await user.taps('NEUTRAL');
  await user.taps('SUCCESS');
  await user.sees('Offer sent');
  await user.page.setViewportSize({ width: 390, height: 844 });
  await user.takesScreenshot('toasts');
});
