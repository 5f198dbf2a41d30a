/*
 * Ties the royale profile in the app state to its record at the service through one store, which
 * loading and editing share. A settings edit is a profile edit narrowed to `roblox.royale`, so
 * both take the same path.
 */
import { ambilKeadaan, ubahKeadaan } from '../toko';
import type { ProfilRoyale } from '../toko/keadaan';
import { buatSimpanan } from '../toko/simpanan';

// The royale game's settings profile: one record at the service.

const simpanan = buatSimpanan<ProfilRoyale>({
  jenis: 'game/royale',
  jalur: '/v1/games/royale/settings',
  teksGagal: 'Pengaturan belum tersimpan',
  jeda: 400,
  baca: ({ profile }) => profile as ProfilRoyale,
  // A save sends these five fields; other profile fields stay out of the patch.
  tulis: ({ roblox, view, audio, unknownGift, bigGift }) => ({
    patch: { roblox, view, audio, unknownGift, bigGift },
  }),
  ambil: () => ambilKeadaan().royale,
  pasang: ({ data, simpan, error }) => ubahKeadaan({ royale: data ?? null, royaleSave: simpan, royaleError: error }),
});

export const muatSetelanRoyale = (): Promise<void> => simpanan().muat();

/** Edits the profile: the mutator changes the copy that it gets. */
export const ubahProfilRoyale = (ubah: (profil: ProfilRoyale) => void): void =>
  simpanan().ubah((profil) => {
    ubah(profil);
    return profil;
  });

export const ubahSetelanRoyale = (ubah: (setelan: Record<string, unknown>) => void): void =>
  ubahProfilRoyale((profil) => {
    // Missing levels are created first, so that the mutator's changes land inside the profile.
    profil.roblox ??= {};
    profil.roblox.royale ??= {};
    ubah(profil.roblox.royale);
  });
