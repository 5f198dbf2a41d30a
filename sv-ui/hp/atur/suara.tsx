import './suara.css';
import { ambilMilik } from '../../../sv-game/shared/bersih/saring';
import type { GantiSuara, SetelanSuara } from '../../../sv-game/shared/suara';
import { createSuara, type MesinSuara, type OpsiBunyi } from '../../../sv-game/shared/suara/mesin';
import { urlMedia } from '../../inti/dokumen/media';
import { LABEL_VOLUME } from '../../inti/dokumen/suara-ganti';
import { asalOverlay } from '../../inti/overlay';
import { tampilkanToast } from '../../inti/toko';
import type { ItemMedia } from '../../inti/toko/keadaan';
import type { NadaHp } from '../../kit/hp';
import { geserRadio } from '../../kit/radio';
import { sesuaikanSapaan } from '../../teks/sapaan';
import { TEKS_HP } from '../../teks/teks-hp';
import { type DeskriptorSuara, KATALOG_SUARA_TANJAKAN, type KelompokSuara } from './katalog-suara';

// What the games' sound pages share: groups, previews, levels and texts.

export const TEKS_BATAS_SUARA =
  'Saat banjir gift, paling banyak 6 suara berbunyi bersamaan dan suara sejenis yang berdekatan digabung, jadi tidak berisik atau pecah.';

// ---------------------------------------------------------------- groups of the tanjakan page

/** In display order. */
export const KELOMPOK_SUARA_TANJAKAN = {
  utama: 'Bensin, parkir & penonton',
  mesin: 'Mesin',
  benturan: 'Benturan',
  splash: 'Aksi gift',
  sirine: 'Sirene kendaraan',
  adu: 'Adu kuat',
  akhir: 'Ronde & hasil',
  musik: 'Musik',
  penonton: 'Penonton',
  suasana: 'Suasana zona',
} as const;

type KunciKelompok = keyof typeof KELOMPOK_SUARA_TANJAKAN;
const KUNCI_KELOMPOK = Object.keys(KELOMPOK_SUARA_TANJAKAN) as KunciKelompok[];

/** Element id of each group on the page. */
export const JANGKAR_KELOMPOK_SUARA = Object.fromEntries(KUNCI_KELOMPOK.map((key) => [key, `sg-${key}`])) as Record<
  KunciKelompok,
  string
>;

/** The ten groups, whichever of them a view has sounds for. */
export const lengkapiKelompokTanjakan = (katalog: readonly KelompokSuara[]): KelompokSuara[] =>
  KUNCI_KELOMPOK.map((key) => {
    const nama = KELOMPOK_SUARA_TANJAKAN[key];
    const ada = katalog.find((kelompok) => kelompok.key === key);
    if (ada) return { ...ada, nama };
    const ket = 'Tidak ada suara di kelompok ini untuk mode ini.';
    return { key, nama, ket, ...(key === 'utama' && { tanpaVol: TEKS_HP.suaraIkutSemua }), isi: [] };
  });

export const kelompokSuaraTanjakan = (tampilan: string): KelompokSuara[] =>
  lengkapiKelompokTanjakan(ambilMilik(KATALOG_SUARA_TANJAKAN, tampilan) ?? []);

// ---------------------------------------------------------------- previews

/** What a preview needs of a player; the game's own sound engine is one. */
export type PemutarSuara = Pick<MesinSuara, 'siap' | 'atur' | 'bunyi'> &
  Partial<Pick<MesinSuara, 'hujanLatar' | 'cobaKendaraan'>>;

/** Players of the games with an engine of their own, by key; each returns its single instance. */
export const PEMUTAR_SUARA_GAME: Readonly<Record<string, () => PemutarSuara>> = {};

let tanjakan: MesinSuara | undefined;

/** The sound engine that the tanjakan game itself plays with. */
export function pemutarTanjakan(): MesinSuara {
  tanjakan ??= createSuara();
  return tanjakan;
}

/** A player that is awake and set to the levels. Browsers let it sound only after a tap. */
export function siapkanPemutar(vol: SetelanSuara, { pemutar: kunci }: DeskriptorSuara): PemutarSuara {
  const milikGame = ambilMilik(PEMUTAR_SUARA_GAME, kunci)?.();
  const pemutar = milikGame ?? pemutarTanjakan();
  pemutar.siap();
  if (!milikGame) pemutarTanjakan().sumber(asalOverlay());
  pemutar.atur(vol);
  return pemutar;
}

const LAMA_HUJAN_MS = 3500;
let timerHujanLatar: ReturnType<typeof setTimeout> | undefined;

/** Plays a row's sound or a step of the demo. Rain without a level of its own is a preview, and ends. */
export function bunyikanLangkah(pemutar: PemutarSuara, nama: string, opsi: OpsiBunyi = {}): void {
  if (nama === 'kendaraan') {
    pemutar.cobaKendaraan?.(String(opsi.jenis), Number(opsi.detik) || 3);
  } else if (nama === 'hujanLatar') {
    clearTimeout(timerHujanLatar);
    pemutar.hujanLatar?.(opsi.I === undefined ? 1 : Number(opsi.I));
    if (opsi.I === undefined) timerHujanLatar = setTimeout(() => pemutar.hujanLatar?.(0), LAMA_HUJAN_MS);
  } else {
    pemutar.bunyi(nama, opsi);
  }
}

let audioBerkasSuara: HTMLAudioElement | undefined;

/** Plays a file of the streamer's library, in place of the one that still plays. */
export function putarBerkasSuara(item: Pick<ItemMedia, 'file'>): void {
  audioBerkasSuara?.pause();
  const audio = new Audio(urlMedia(item));
  audioBerkasSuara = audio;
  audio.play().catch(() => {
    // Another file took over before this one began.
    if (audio === audioBerkasSuara) tampilkanToast('Berkas suara tidak bisa diputar.');
  });
}

// ---------------------------------------------------------------- levels and texts

export interface PropsPilihVolume {
  /** 0 to 3 */
  value: number;
  onChange: (level: number) => void;
  label: string;
}

export const PilihVolume = ({ value, onChange, label }: PropsPilihVolume) => (
  <div className="ts-seg segmen" role="radiogroup" aria-label={label} onKeyDown={geserRadio}>
    {LABEL_VOLUME.map((nama, level) => {
      const dipilih = level === value;
      return (
        // biome-ignore lint/a11y/useSemanticElements: a native radio cannot hold the segment's look.
        <button
          key={nama}
          type="button"
          role="radio"
          className={dipilih ? `on ${level === 0 ? 'mati' : ''}` : undefined}
          aria-checked={dipilih}
          tabIndex={dipilih || (!(value in LABEL_VOLUME) && level === 0) ? 0 : -1}
          onClick={() => onChange(level)}
        >
          {nama}
        </button>
      );
    })}
  </div>
);

/** What stands behind a sound now: its default, another sound or a file, and how loud. */
export function teksStatusSuara(
  ganti: GantiSuara | null | undefined,
  namaBawaan: string,
  namaSuara: (kunci: string) => string,
  bawaanBaru?: { n: string } | null,
): string {
  if (ganti?.v === 0) return 'Mati';
  const keras = ganti?.v === 1 ? ' · pelan' : ganti?.v === 3 ? ' · keras' : '';
  if (ganti?.s === 'file') return `File: ${ganti.n || 'suara sendiri'}${keras}`;
  if (ganti?.s === 'lain') return `Diganti: ${namaSuara(ganti.k ?? '')}${keras}`;
  return bawaanBaru ? `Bawaan baru · ${bawaanBaru.n}${keras}` : `Bawaan · ${namaBawaan}${keras}`;
}

/** The two lines of the demo's progress; `kini` is below 0 before it runs. */
export function teksLangkahDemo(langkah: readonly string[], kini: number): { utama: string; berikut: string } {
  const jumlah = langkah.length;
  if (jumlah === 0) return { utama: '', berikut: '' };
  if (kini < 0) return { utama: '', berikut: TEKS_HP.suaraLangkahSemua(jumlah, langkah[0], langkah[jumlah - 1]) };
  const i = Math.min(kini, jumlah - 1);
  const lanjut = langkah[i + 1];
  return {
    utama: TEKS_HP.suaraLangkah(i + 1, jumlah, langkah[i]),
    berikut: lanjut ? TEKS_HP.suaraBerikut(lanjut) : '',
  };
}

/** A text of the sound catalogues as the phone says it. */
export const labelSuaraGame = (teks?: string | null): string => sesuaikanSapaan(true, teks ?? '');

/** The tone of a row's tag. */
export const nadaKelompokSuara = (tanda: string): NadaHp | undefined => (/penonton/i.test(tanda) ? 'info' : undefined);
