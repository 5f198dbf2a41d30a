import { adaMasukTersimpan } from '../../inti/api/token';
import { ubahKeadaan } from '../../inti/toko';
import { TEKS_HP } from '../../teks/teks-hp';

// The sign-in as the phone's first screens need it. What works for a signed-in streamer only is downloaded when
// somebody is signed in or about to be, so that a newcomer sees the first screen soon.

type IntiMasuk = typeof import('./inti-masuk');

let inti: Promise<IntiMasuk> | undefined;

async function muat(): Promise<IntiMasuk> {
  const modul = await import('./inti-masuk');
  modul.mulai();
  return modul;
}

export function muatIntiMasuk(): Promise<IntiMasuk> {
  inti ??= muat().catch((galat) => {
    inti = undefined;
    throw galat;
  });
  return inti;
}

/** Decides whether the stored sign-in is still good, and goes on from there. */
export async function periksaMasukHp(): Promise<void> {
  if (!adaMasukTersimpan()) {
    ubahKeadaan({ auth: 'out' });
    return;
  }
  ubahKeadaan({ auth: 'checking' });
  const modul = await muatIntiMasuk().catch(() => null);
  if (modul) await modul.periksaMasuk();
  else ubahKeadaan({ auth: 'offline', bootError: TEKS_HP.galatJaringan });
}

export const verifikasiKodeMasuk: IntiMasuk['verifikasiKodeMasuk'] = async (email, kode) =>
  (await muatIntiMasuk()).verifikasiKodeMasuk(email, kode);
