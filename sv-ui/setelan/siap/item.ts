import type { SetelanJoin } from '../../../sv-game/shared/aturan/event';
import { kataBentrok } from '../../../sv-game/shared/aturan/penonton';
import { fmtMeter } from '../../../sv-game/shared/lomba';
import { DAFTAR_TIM, type Tim } from '../../../sv-game/shared/tim';
import { formatAngka } from '../../inti/dasar/angka';
import { ambilDefinisiGame, type IdGameWeb } from '../../inti/model-game/definisi';
import type { KeadaanAplikasi } from '../../inti/toko/keadaan';
import { hurufBesarAwal } from '../../kit/huruf';
import { statusJendelaGame } from '../../sambungan/live/jendela-game';
import { judulJendela } from '../jendela/kendali';
import type { ItemKesiapan } from './kesiapan-game';

export type KeadaanJendela = Pick<KeadaanAplikasi, 'jendelaGame' | 'jendelaServer'>;

/** A button's text, and the page of the game that it opens: "aksigame/gift". */
export type Tujuan = readonly [label: string, halaman: string];

const ATUR_GRATIS: Tujuan = ['Atur gratis', 'aksigame/gratis'];
/** What equal join words mean, wherever they are set or checked. */
export const TEKS_KATA_BENTROK = 'Kata kedua tim sama: tidak ada yang bisa gabung.';
/** The highest tier that is fair for nothing, and the most metres. */
const TINGKAT_GRATIS_WAJAR = 2;
const METER_GRATIS_WAJAR = 30;

type CaraGratis = 'follow' | 'share';

/** The free triggers that are on, but for likes, which have a strength of their own. */
export const gratisNyala = (join: Pick<SetelanJoin, CaraGratis>): CaraGratis[] =>
  (['follow', 'share'] as const).filter((cara) => join[cara].on);
export const pemicuNyala = (join: Pick<SetelanJoin, CaraGratis | 'like'>): string[] => [
  ...(join.like ? ['like'] : []),
  ...gratisNyala(join),
];

const ATAU = new Intl.ListFormat('id', { type: 'disjunction' });

/** What a viewer without a team can send to get into one. */
export const caraMasukTim = (join: Pick<SetelanJoin, CaraGratis | 'like'>): string =>
  ATAU.format(['gift lain', ...pemicuNyala(join)]);

/** "gift, like & share" */
export const sebutkan = (daftar: readonly string[]): string => daftar.join(', ').replace(/, (?=\w+$)/, ' & ');

/** The warning on follows and shares that push too far; "" when neither does. */
export function teksGratisBesar(join: Pick<SetelanJoin, 'follow' | 'share'>): string {
  const besar = Object.entries({ Follow: join.follow, Share: join.share })
    .filter(([, { on, tingkat }]) => on && tingkat >= TINGKAT_GRATIS_WAJAR)
    .map(([nama]) => nama)
    .join(' & ');
  return besar && `${besar} di atas tingkat ${TINGKAT_GRATIS_WAJAR}: aksi gratis besar bisa menentukan lomba.`;
}

/** The same by the metres that one follow and one share push. */
export function teksMeterGratisBesar(join: Pick<SetelanJoin, CaraGratis>, meter: Record<CaraGratis, number>): string {
  const nyala = gratisNyala(join);
  if (!nyala.some((cara) => meter[cara] > METER_GRATIS_WAJAR)) return '';
  const satuan = nyala.map((cara) => `satu ${cara} ${fmtMeter(meter[cara])} m`).join(' / ');
  return `${hurufBesarAwal(satuan)}: gratisan sebesar itu bisa menentukan lomba.`;
}

export const TEKS_GRATIS_MATI = 'Follow & share tidak mendorong';

/** The readiness items that the games have in common, in one game's words. */
export function itemKesiapanGame(id: IdGameWeb) {
  const { nama, TIM, judulPanel } = ambilDefinisiGame<IdGameWeb>(id);
  const aksi = ([label, halaman]: Tujuan) => ({ label, to: `#/game/${id}/${halaman}` });

  const saran = (key: string, label: string, ok: boolean, note: string, tujuan?: Tujuan): ItemKesiapan => ({
    key,
    label,
    ok,
    level: 'saran',
    note,
    ...(tujuan && { action: aksi(tujuan) }),
  });

  /** The window comes first; the game's own items follow once its settings are there. */
  function daftar<D>(
    dokumen: D | null,
    jendela: KeadaanJendela,
    lanjut: (dokumen: D) => ItemKesiapan[],
  ): ItemKesiapan[] {
    const { ok, ini, note } = statusJendelaGame(jendela, id);
    const itemJendela: ItemKesiapan = {
      key: 'jendela',
      label: 'Jendela game terbuka',
      ok,
      level: 'wajib',
      note: ok && ini ? `Tegak 9:16 · tangkap jendela "${judulJendela(nama)}" di OBS / TikTok LIVE Studio` : note,
      action: aksi(['Buka jendela game', 'jendela']),
    };
    if (dokumen) return [itemJendela, ...lanjut(dokumen)];
    return [
      itemJendela,
      { key: 'setelan', label: 'Setelan game termuat', ok: false, level: 'wajib', note: 'Memuat setelan…' },
    ];
  }

  const gift = (jumlah: (tim: Tim) => number, tempat = 'kolom', halaman = 'aksigame/gift') =>
    DAFTAR_TIM.map((tim) => {
      const n = jumlah(tim);
      const di = `gift di ${tempat} ${TIM[tim].judul}`;
      const note = n
        ? `${formatAngka(n)} ${di} (gift gabung tim)`
        : `Belum ada ${di}. Gift lain tetap mendorong, tapi penonton tidak bisa memilih tim lewat gift.`;
      return saran(`kolom-${tim}`, `Ada gift ${judulPanel?.[tim]}`, n > 0, note, ['Atur gift tim', halaman]);
    });

  /** `persis`: a comment counts only when it is the word and nothing else. */
  function gabung({ komentar, kataMaju, kataMundur }: SetelanJoin, tujuan = ATUR_GRATIS, persis = false) {
    const kata = `"${kataMaju}" = ${TIM.maju.judul}, "${kataMundur}" = ${TIM.mundur.judul}`;
    const ketik = persis ? `Ketik persis ${kata} (komentar lain tidak dihitung)` : `Ketik ${kata}`;
    const sama = kataBentrok({ maju: kataMaju, mundur: kataMundur });
    const catatan = sama ? `${ketik}. ${TEKS_KATA_BENTROK}` : ketik;
    return saran(
      'gabung',
      'Penonton bisa memilih tim gratis',
      komentar && !sama,
      komentar ? catatan : 'Komentar gabung tim mati',
      tujuan,
    );
  }

  /** `meter`: what a free tier pushes, where its price can be set. */
  function gratis(join: SetelanJoin, meter = (_tingkat: number) => 0) {
    const jauh = { follow: meter(join.follow.tingkat), share: meter(join.share.tingkat) };
    const besar = teksGratisBesar(join) || teksMeterGratisBesar(join, jauh);
    const kecil = hurufBesarAwal(gratisNyala(join).join(' & '));
    const note = besar || (kecil ? `${kecil} mendorong kecil untuk tim penonton` : TEKS_GRATIS_MATI);
    return saran('gratis', 'Aksi gratis wajar', !besar, note, ATUR_GRATIS);
  }

  const host = (label: string, ok: boolean, note: string) => saran('host', label, ok, note, ['Aturan main', 'jendela']);

  return { daftar, saran, gift, gabung, gratis, host };
}
