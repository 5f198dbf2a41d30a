import { panggilApi, pesanGalat } from '../api';
import { generasiAkun } from '../api/token';
import { salinDalam } from '../dasar/banding';
import { batalkanTunda, tundaSimpan } from '../dasar/tunda-simpan';
import { ambilKeadaan, ubahKeadaan } from '../toko';
import type { ProfilRoyale } from '../toko/keadaan';
import { selesaiTersimpan, tanganiBelumTersimpan } from '../toko/simpan-ulang';

// The royale game's settings profile: one record at the service, saved shortly after the last edit.

const JALUR = '/v1/games/royale/settings';
const JEDA_SIMPAN_MS = 400;

type JawabanProfil = { profile: ProfilRoyale };

export async function muatSetelanRoyale(): Promise<ProfilRoyale> {
  const generasi = generasiAkun();
  try {
    const { profile } = await panggilApi<JawabanProfil>(JALUR);
    ubahKeadaan({ royale: profile, royaleError: '' });
    return profile;
  } catch (galat) {
    if (generasi === generasiAkun()) ubahKeadaan({ royaleError: pesanGalat(galat) });
    throw galat;
  }
}

let timer: ReturnType<typeof setTimeout> | undefined;
let ubahan = 0;
/** One save at a time: of two that travel together the older could arrive last. */
let rantai = Promise.resolve();

/** Edits the profile: the mutator changes the copy that it gets. The save follows shortly after the last edit. */
export function ubahProfilRoyale(ubah: (profil: ProfilRoyale) => void): void {
  const { royale } = ambilKeadaan();
  if (!royale) return;
  const salinan = salinDalam(royale);
  ubah(salinan);
  ubahKeadaan({ royale: salinan, royaleSave: 'menyimpan' });
  const ini = ++ubahan;
  const akun = generasiAkun();
  batalkanTunda(timer);
  timer = tundaSimpan(() => antreSimpan(ini, akun), JEDA_SIMPAN_MS);
}

function antreSimpan(ini: number, akun: number): void {
  rantai = rantai.then(() => simpan(ini, akun));
}

export const ubahSetelanRoyale = (ubah: (setelan: Record<string, unknown>) => void): void =>
  ubahProfilRoyale((profil) => {
    profil.roblox ??= {};
    profil.roblox.royale ??= {};
    ubah(profil.roblox.royale);
  });

async function simpan(ini: number, generasi: number): Promise<void> {
  // A newer edit has a save of its own.
  if (ini !== ubahan || generasi !== generasiAkun()) return;
  const { roblox, view, audio, unknownGift, bigGift } = ambilKeadaan().royale ?? {};
  const body = { patch: { roblox, view, audio, unknownGift, bigGift } };
  try {
    const { profile } = await panggilApi<JawabanProfil>(JALUR, { method: 'PUT', body });
    selesaiTersimpan(JALUR);
    if (ini === ubahan) ubahKeadaan({ royale: profile, royaleSave: 'tersimpan' });
  } catch (galat) {
    if (generasi !== generasiAkun()) return;
    if (ini === ubahan) ubahKeadaan({ royaleSave: 'gagal' });
    tanganiBelumTersimpan(JALUR, 'Pengaturan belum tersimpan', galat, () => antreSimpan(ini, generasi));
  }
}
