/*
 * Builds the definition of the car game in its normal and 2.5D form, together with the texts and
 * version switches its settings screens need. Teams are told from the action of a row, and that
 * same function feeds both the base definition and the donation codes. Changing the version takes
 * two steps on separate parts of the document: one function rewrites the rules, the other swaps
 * the HUD fields in the overlay, and each returns its input untouched when the version stays the
 * same.
 */
import type { EventAturan } from '../../../sv-game/shared/aturan/event';
import { ambilMilik, keRekam } from '../../../sv-game/shared/bersih/saring';
import { kitEvent } from '../../../sv-game/shared/tanjakan/aturan-event';
import { DOKUMEN_BAWAAN } from '../../../sv-game/shared/tanjakan/dokumen-bawaan';
import { KATALOG_AKSI } from '../../../sv-game/shared/tanjakan/katalog-aksi';
import { meterDorongLike } from '../../../sv-game/shared/tanjakan/meter';
import {
  bersihkanSetelanTanjakan,
  buatSetelanBawaan,
  type EventTanjakan,
  hitungLajuMaksMs,
  type ModeMenang,
  type OverlayTanjakan,
  type PILIHAN_SOPIR,
  type SetelanTanjakan,
  versiPilihSah,
} from '../../../sv-game/shared/tanjakan/setelan';
import {
  aksiTanjakanTampilan,
  efekAksiTanjakan,
  efekKoinTanjakan,
  fmtMeterTanjakan,
  gambarAksiTanjakan,
  meterDalamTeks,
  skalaArenaTanjakan,
  timDariAksiBaris,
} from '../../../sv-game/shared/tanjakan/tampilan-aksi';
import { AKSI_TIM_TANJAKAN } from '../../../sv-game/shared/tanjakan/tangga';
import { salinDalam } from '../dasar/banding';
import { dasarDefinisi, tandaTim } from './dasar-definisi';
import type { DefinisiGame, KodeDonasiAktif } from './tipe';

export { hpTembokTanjakan, koinTingkatTanjakan, TEKS_MODE_MENANG } from '../dokumen/tanjakan';

/**
 * The default version comes from the built-in document, so the two cannot drift apart.
 */
const VERSI_BAWAAN_TANJAKAN: string = DOKUMEN_BAWAAN.versi;

export const LABEL_MODE_MENANG: Readonly<Record<ModeMenang, string>> = {
  timer: 'Hitung mundur',
  dinding: 'Tembok',
  keduanya: 'Tembok & hitung mundur (seperti dulu)',
};

/**
 * The empty key is the choice of no particular driver. The type asks for a name for each value of
 * `PILIHAN_SOPIR`, so a new driver without one does not compile.
 */
export const NAMA_SOPIR: Readonly<Record<(typeof PILIHAN_SOPIR)[number], string>> = {
  '': 'Otomatis',
  s1: 'Mas Topi',
  s2: 'Mbak Hijab Hijau',
  s3: 'Pak Peci',
  s4: 'Mbak Kacamata',
  s5: 'Mas Jaket',
  s6: 'Mbak Hijab Biru',
};

/** The fewest seconds from start to finish. */
export const detikLintasan = (aturan: { panjangArena?: number; kmjMaks?: number }): number =>
  Math.round((aturan.panjangArena || 1000) / hitungLajuMaksMs(aturan));

/**
 * Describes a trigger in words for the screens; a missing trigger gives an empty text.
 */
export function teksPemicu(pemicu: EventTanjakan['pemicu'] | null | undefined): string {
  if (!pemicu) return '';
  // Taken out before the switch, because the cases narrow `pemicu` and may leave the default
  // branch without a `jenis` to read.
  const { jenis } = pemicu;
  switch (pemicu.jenis) {
    case 'hadiah':
      // A named gift wins over a coin range. Without a name, 10 to 99 reads `Gift 10–99 koin`, and
      // a missing or zero upper end reads `Gift ≥ 10 koin`.
      if (pemicu.gift) return pemicu.gift;
      return pemicu.sampai ? `Gift ${pemicu.dari}–${pemicu.sampai} koin` : `Gift ≥ ${pemicu.dari} koin`;
    case 'like':
      return pemicu.tiap > 1 ? `Setiap ${pemicu.tiap} like` : 'Setiap like';
    case 'follow':
      return 'Follow baru';
    case 'share':
      return 'Bagikan live';
    case 'komentar':
      return `Komentar ${pemicu.kata}`;
    default:
      return jenis;
  }
}

/**
 * Only gift rows can carry a code here, so other triggers are filtered out before the kit sees
 * them. Each code then gets the team of its row's action.
 */
export const kodeDonasiAktifTanjakan = ({ events = [] }: { events?: readonly EventAturan[] }): KodeDonasiAktif[] =>
  kitEvent
    .kodeDonasiAktif({ events: events.filter(({ pemicu }) => pemicu.jenis === 'hadiah') })
    .map((kode) => ({ ...kode, tim: timDariAksiBaris(kode.e) }));

// ---------------------------------------------------------------- versions of the view

export function pilihVersiTanjakan<A extends { versiPilih?: string }>(aturan: A, versi: unknown): A {
  // Compare the checked value, not the raw one: an unknown name becomes a valid version first.
  const versiPilih = versiPilihSah(versi);
  // The same object means no change to callers that compare by reference. A real change also
  // empties `versiCadang`.
  return aturan?.versiPilih === versiPilih ? aturan : { ...aturan, versiPilih, versiCadang: {} };
}

/** What each version keeps for itself; the rest of the overlay is shared. */
const KUNCI_OVERLAY_VERSI = ['on', 'game', 'letak', 'letak25', 'tema', 'ph'] as const;

/** Puts the HUD of the version that is left aside, and brings back what the chosen one had when it was left. */
export function tukarOverlayVersi<O extends Partial<OverlayTanjakan>>(overlay: O, dari: unknown, ke: unknown): O {
  const [lama, baru] = [versiPilihSah(dari), versiPilihSah(ke)];
  // Without this return, the current HUD would be put aside under the version that is still in
  // use.
  if (lama === baru) return overlay;
  const kini = keRekam(overlay);
  // Takes the chosen version's entry out of the reserve, so a version is never both in use and
  // stored.
  const { [baru]: simpanan, ...lain } = keRekam(kini.cadangVersi);
  // Keeps only the fields that belong to a version; shared ones such as `ruangAtas` never enter
  // the reserve.
  const milikVersi = (sumber: unknown) =>
    salinDalam(
      Object.fromEntries(
        Object.entries(keRekam(sumber)).filter(([kunci]) => KUNCI_OVERLAY_VERSI.some((satu) => satu === kunci)),
      ),
    );
  // The order matters: the stored fields must come after the overlay to replace it. On a first
  // visit nothing is stored, so the chosen version starts with the HUD of the one being left.
  return { ...overlay, ...milikVersi(simpanan), cadangVersi: { ...lain, [lama]: milikVersi(kini) } };
}

// ---------------------------------------------------------------- definition

const dasar = dasarDefinisi({
  id: 'tanjakan',
  awalan: 'tn',
  AKSI: KATALOG_AKSI,
  AKSI_TIM: AKSI_TIM_TANJAKAN,
  kit: { ...kitEvent, timBaris: timDariAksiBaris, kodeDonasiAktif: kodeDonasiAktifTanjakan },
  sub: {
    maju: 'Menempel di bemper belakang, mendorong mobil Anda ke depan',
    mundur: 'Menempel di bemper depan, mendorong mobil Anda ke belakang',
  },
});

/**
 * `TIM` is spread team by team, since replacing it whole would lose the titles and subtitles from
 * the base.
 */
export const DEFINISI_TANJAKAN: DefinisiGame<SetelanTanjakan> = {
  ...dasar,
  nama: 'Lereng Berani',
  TIM: { maju: { ...dasar.TIM.maju, bawaan: 'gokartKawan' }, mundur: { ...dasar.TIM.mundur, bawaan: 'sapi' } },
  clean: bersihkanSetelanTanjakan,
  setelanBawaan: buatSetelanBawaan,
  VERSI_BAWAAN: VERSI_BAWAAN_TANJAKAN,
  gambarAksi: gambarAksiTanjakan,
  skalaArena: skalaArenaTanjakan,
  efekAksi: efekAksiTanjakan,
  efekKoin: efekKoinTanjakan,
  layar: 'datar',
  lewatPapan: () => true,
  kendali: 'Anda menyetir: → gas, ← rem / mundur.',
  // With rules the metres come from them and the scale is not used; without, a like is 1.5 m times
  // the scale, so 1.5 gives `2,25` after the team's sign.
  ketLike: (tim, skala = 1, aturan) =>
    `${tandaTim(tim)}${aturan ? fmtMeterTanjakan(meterDorongLike(aturan)) : (1.5 * skala).toLocaleString('id-ID')} m`,
  // The catalogue holds the distance only inside its effect text, so the number is read out of
  // that: `jet` gives 1000.
  meter: (kind) => meterDalamTeks(ambilMilik(KATALOG_AKSI, kind)?.efek ?? ''),
};

/**
 * Differs from the definition above only in its action table and picture folder; rules, cleaner
 * and id are the same.
 */
export const DEFINISI_TANJAKAN_25: DefinisiGame<SetelanTanjakan> = {
  ...DEFINISI_TANJAKAN,
  AKSI: aksiTanjakanTampilan('2.5d'),
  gambarDir: 'tanjakan25-aksi',
};
