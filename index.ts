// Must come first: in browsers, it provides the function that loads code on demand.
import 'expo';
import { drawPhoneFrame } from './src/navigation/phoneFrame';

// In a wide window, this page is only the phone's frame, and the app runs inside it.
if (!drawPhoneFrame()) require('./src/start').start();
