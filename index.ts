// Before all else: in the browser it brings what loads further code.
import 'expo';
import { drawPhoneFrame } from './src/navigation/phoneFrame';

// On a wide desktop window this page is only the phone's frame, and the app runs inside it.
if (!drawPhoneFrame()) require('./src/start').start();
