import { ALAMAT_WEB } from '../../../../sv-game/shared/alamat-web';

/** The origin of our public web site. */
export const ASAL_SITUS_LAYANAN = `https://${ALAMAT_WEB}`;

const TAUTAN_ROBLOX: readonly string[] = ['roblox.com', 'www.roblox.com'];

/** The hosts that the app opens links to. */
const TAUTAN_BOLEH: readonly string[] = [
  ALAMAT_WEB,
  `www.${ALAMAT_WEB}`,
  'wa.me',
  'api.whatsapp.com',
  'tiktok.com',
  'www.tiktok.com',
  'discord.com',
  'discord.gg',
  ...TAUTAN_ROBLOX,
];

function cekTautan(tautan: string, boleh: readonly string[]): boolean {
  if (!URL.canParse(tautan)) return false;
  const { protocol, hostname, username, password } = new URL(tautan);
  return protocol === 'https:' && boleh.includes(hostname) && !username && !password;
}

export const cekTautanBoleh = (tautan: string): boolean => cekTautan(tautan, TAUTAN_BOLEH);
export const cekTautanRoblox = (tautan: string): boolean => cekTautan(tautan, TAUTAN_ROBLOX);

/** The page's own function, from before `cegatTautanLuar` replaces it. */
export const bukaJendelaAsli: typeof window.open = globalThis.open?.bind(globalThis) ?? (() => null);
