/*
 * Looks for a runnable Chromium or Chrome and returns its path, or throws when there is none. A
 * failed search leads to an apt-get install only for root with a working apt-get, and the same
 * search then runs again.
 */
import { spawnSync } from 'node:child_process';
import { accessSync, constants } from 'node:fs';
import { delimiter, join } from 'node:path';

const NAMA = ['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable', 'chrome'];
const TEMPAT_LAIN = [
  '/Applications/Google Chrome.app/Contents/MacOS/Google Chrome',
  '/Applications/Chromium.app/Contents/MacOS/Chromium',
  'C:\\Program Files\\Google\\Chrome\\Application\\chrome.exe',
];

const bisaDijalankan = (berkas: string) => {
  try {
    accessSync(berkas, constants.X_OK);
    return true;
  } catch {
    return false;
  }
};

/** The browser of the tests: the setting CHROMIUM, else the first one found on this computer. */
function cariChromium(): string | undefined {
  const { CHROMIUM, PATH = '' } = process.env;
  // Folders come before names: a `chrome` in an earlier PATH folder wins over a `chromium` in a
  // later one.
  const tempat = PATH.split(delimiter).flatMap((folder) => NAMA.map((nama) => join(folder, nama)));
  // A CHROMIUM that is empty or cannot be executed is passed over without a message.
  return [CHROMIUM ?? '', ...tempat, ...TEMPAT_LAIN].find((berkas) => berkas !== '' && bisaDijalankan(berkas));
}

/** Finds the browser, or installs Debian's package where that is possible. */
export function siapkanChromium(): string {
  const ada = cariChromium();
  if (ada) return ada;
  // Windows has no `getuid`, so the comparison is false there and apt-get is not tried.
  if (process.getuid?.() === 0 && spawnSync('apt-get', ['--version']).status === 0) {
    console.log('Installing Chromium for the tests …');
    spawnSync('apt-get', ['update', '-qq'], { stdio: 'inherit' });
    spawnSync('apt-get', ['install', '-y', '-qq', 'chromium'], { stdio: 'inherit' });
    const baru = cariChromium();
    if (baru) return baru;
  }
  throw new Error(
    'The tests need Chromium or Chrome, and none was found. Install one (on Debian: sudo apt-get install chromium), ' +
      'or set CHROMIUM to its path.',
  );
}
