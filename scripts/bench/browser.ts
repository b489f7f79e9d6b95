import { chromium } from '@playwright/test';
import { chromium as executablePath } from '../chromium.ts';

export const launchBrowser = () => chromium.launch({ executablePath, args: ['--disable-background-networking'] });
