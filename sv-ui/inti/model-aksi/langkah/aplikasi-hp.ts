import { tabelKunci } from '../../../../sv-game/shared/bersih/saring';
import { normalkanTeks } from '../../dasar/angka';

/** Apps that a step may name instead of giving their package id. */
const APLIKASI_HP = tabelKunci({
  'mobile legends': 'com.mobile.legends',
  whatsapp: 'com.whatsapp',
  instagram: 'com.instagram.android',
  tiktok: 'com.zhiliaoapp.musically',
  youtube: 'com.google.android.youtube',
  facebook: 'com.facebook.katana',
  pou: 'me.pou.app',
  'block blast': 'com.block.juggle',
  roblox: 'com.roblox.client',
  'free fire': 'com.dts.freefireth',
});

/** The package id of an app that a step names, "" for an unknown one. */
export const paketAplikasi = (app = ''): string =>
  /^[a-z]\w*(\.\w+)+$/i.test(app) ? app : (APLIKASI_HP[normalkanTeks(app)] ?? '');
