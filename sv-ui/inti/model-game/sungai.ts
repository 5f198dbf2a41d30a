/*
 * Describes the dam game and the two boat races for the general game screens. Each definition
 * starts from the common base, which gets the action table, the event kit and the team texts, and
 * then adds its own cleaner, defaults and effect texts. The second race spreads the finished first
 * one, so a change to `DEFINISI_PACU` reaches it too, except for the fields it sets again, such as
 * its id, name and preference keys.
 */
import {
  AKSI_BENDUNGAN,
  aturanEventBendungan,
  bersihkanSetelanBendungan,
  efekAksiBendungan,
  KIND_TINGKAT_BENDUNGAN,
  type SetelanBendungan,
  setelanBawaanBendungan,
} from '../../../sv-game/shared/bendungan';
import { ambilMilik } from '../../../sv-game/shared/bersih/saring';
import {
  AKSI_PACU,
  aturanEventPacu,
  bersihkanSetelanPacu,
  efekAksiPacu,
  KIND_TINGKAT_PACU,
  LIKE_PACU,
  type SetelanPacu,
  setelanBawaanPacu,
  tulisJarakPacu,
} from '../../../sv-game/shared/pacu';
import { dasarDefinisi } from './dasar-definisi';
import type { DefinisiGame } from './tipe';

// The games on the river: the dam and the two boat races.

export const DEFINISI_BENDUNGAN: DefinisiGame<SetelanBendungan> = {
  ...dasarDefinisi({
    id: 'bendungan',
    awalan: 'wb',
    AKSI: AKSI_BENDUNGAN,
    AKSI_TIM: KIND_TINGKAT_BENDUNGAN,
    kit: aturanEventBendungan,
    sub: {
      maju: 'Bersama host: menurunkan air & menambal bendungan',
      mundur: 'Menaikkan air & menghantam bendungan sampai jebol',
    },
    likeSegambar: true,
    gambarLain: 'hujan',
  }),
  nama: 'Waduk Bocor',
  clean: bersihkanSetelanBendungan,
  setelanBawaan: setelanBawaanBendungan,
  latar: ['datar'],
  // Gifts follow the board whatever the rules say. The boat races below set no such function
  // themselves.
  lewatPapan: () => true,
  // Only the kind and the count are handed over; a third argument with the rules is dropped.
  efekAksi: (kind, n) => efekAksiBendungan(kind, n),
  kendali: 'Anda memainkan derek: ← → geser, Spasi jatuhkan karung tepat di bocor.',
  // A fixed text: neither the scale nor the rules passed by a caller change it. `maju` lowers the
  // water and `mundur` raises it.
  ketLike: (tim) => `air ${tim === 'maju' ? 'turun' : 'naik'} 1,5 cm`,
  // The change in water level can go either way, but screens compare sizes, so the sign is
  // removed. Unknown kinds give 0.
  meter: (kind) => Math.abs(ambilMilik(AKSI_BENDUNGAN, kind)?.air ?? 0),
};

export const DEFINISI_PACU: DefinisiGame<SetelanPacu> = {
  ...dasarDefinisi({
    id: 'pacu',
    awalan: 'lp',
    AKSI: AKSI_PACU,
    AKSI_TIM: KIND_TINGKAT_PACU,
    kit: aturanEventPacu,
    sub: {
      maju: 'Bersama host: dorong perahu Anda & jebak perahu lawan',
      mundur: 'Dorong perahu lawan & jebak perahu Anda',
    },
    likeSegambar: true,
  }),
  nama: 'Lomba Perahu',
  clean: bersihkanSetelanPacu,
  setelanBawaan: setelanBawaanPacu,
  latar: ['datar'],
  // As in the dam game, the rules argument is not passed on.
  efekAksi: (kind, n) => efekAksiPacu(kind, n),
  kendali: 'Anda menjaga irama dayung: ← → tepat di ketukan gendang (Sulit: A / D mengemudi).',
  // Reads the distance from the like action itself, so the text follows the table when that number
  // changes.
  ketLike: (tim) => tulisJarakPacu(AKSI_PACU[LIKE_PACU[tim]].jarak),
  // The distance is used as it stands, without the absolute value that the dam needs; an unknown
  // kind gives 0.
  meter: (kind) => ambilMilik(AKSI_PACU, kind)?.jarak ?? 0,
};

/** The same rules, in a document of its own. */
export const DEFINISI_PACU6: DefinisiGame<SetelanPacu> = {
  ...DEFINISI_PACU,
  id: 'pacu6',
  latar: [],
  nama: 'Lomba Perahu Akbar',
  prefLayar: 'lp6Layar',
  prefKualitas: 'lp6Kualitas',
  kendali: 'Pratinjau: lomba 6 perahu berjalan otomatis dengan kamera sinematik. Irama host, gift & tim menyusul.',
  adminBawaan: false,
};
