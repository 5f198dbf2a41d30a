/*
 * Works out the sample donations from the current rules, so that they follow a change in the
 * settings. The plain one is there in each case: its rupiah become coins and teksEfekKoin tells
 * their push for maju. The second takes its team, action and price from a code, and its runs from
 * hitungKode.
 */
import { hitungKode } from '../../../sv-game/shared/donasi';
import { formatAngka } from '../../inti/dasar/angka';
import { ambilDefinisiGame } from '../../inti/model-game/definisi';
import { contohRp, type SetelanDonasi } from '../donasi/setelan';
import { type DokumenKlasik, type GameKlasik, teksEfekKoin } from './game';

interface ContohDonasi {
  nama: string;
  rp: number;
  pesan: string;
  efek: string;
}

/** A plain donation, and one with the first code that is switched on; both are large enough to have an effect. */
export function contohDonasi(
  game: GameKlasik,
  d: DokumenKlasik,
  set: Pick<SetelanDonasi, 'minEffectRp' | 'maksJalan'>,
): ContohDonasi[] {
  const { rpKoin, donasiKata, kataMaju } = d.join;
  const { minEffectRp, maksJalan } = set;
  const rp = contohRp(set, rpKoin);
  // Whole coins only: a rest below the price of one coin is dropped.
  const koin = Math.floor(rp / rpKoin);
  const masuk = donasiKata ? `Masuk ${game.tim.maju.judul}. ` : '';
  const biasa = {
    nama: 'Rina',
    rp,
    pesan: donasiKata ? `${kataMaju} semangat!` : 'semangat!',
    efek: `${masuk}${formatAngka(koin)} koin → ${teksEfekKoin(game, koin, 'maju')}`,
  };

  // An empty list gives undefined here, and then the plain sample stands alone.
  const pertama = ambilDefinisiGame(game.id).kodeDonasiAktif(d).at(0);
  if (!pertama) return [biasa];
  const { e, kode, harga, tim } = pertama;
  // The larger of the two meets both limits: a minimum of 12,000 wins over a price of 5,000.
  const rpKode = Math.max(minEffectRp, harga);
  // The cap holds for the runs of the code, before the action's own repeat: two paid runs under a
  // cap of 1, with n at 3, still make 3.
  const kali = Math.min(hitungKode(rpKode, harga, rpKoin).kali, maksJalan) * e.aksi.n;
  const efek = `${game.AKSI[e.aksi.kind].label} ×${formatAngka(kali)} · masuk ${game.tim[tim].judul}`;
  return [biasa, { nama: 'Budi', rp: rpKode, pesan: `#${kode} gas!`, efek }];
}
