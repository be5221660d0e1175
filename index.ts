import { registerRootComponent } from 'expo';

import { App } from '@/app/App';
import { startInFrame } from '@/platform/frame';

startInFrame(() => registerRootComponent(App));
