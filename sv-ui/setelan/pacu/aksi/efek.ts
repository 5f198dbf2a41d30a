import type { EventAturan, SetelanJoin } from '../../../../sv-game/shared/aturan/event';
import { ambilMilik } from '../../../../sv-game/shared/bersih/saring';
import { KIND_KOIN_TANJAKAN } from '../../../../sv-game/shared/tanjakan/tangga';
import type { Tim } from '../../../../sv-game/shared/tim';
import { formatDesimal } from '../../../inti/dasar/angka';
import { koinBarisGift } from '../../../inti/model-game/baris-event';
import { tandaTim } from '../../../inti/model-game/dasar-definisi';
import type { DefinisiGame, DokumenGame } from '../../../inti/model-game/definisi';
import { hurufBesarAwal } from '../../../kit/huruf';
import { caraMasukTim, pemicuNyala, sebutkan } from '../../siap/item';
import { cobaAksiGame } from '../../toko/coba';

/** A game and its settings, as every part of the page gets them. */
export interface PropsDuaTim {
  def: DefinisiGame;
  dokumen: DokumenGame;
}

/** As the badges of the two boats' actions. */
export const WARNA_TIM = {
  maju: { rgb: '79,174,70', teks: '#a6e27a' },
  mundur: { rgb: '226,74,74', teks: '#ffa3a3' },
};

export const PERAN_TIM = { maju: 'Pahlawan', mundur: 'Penjahat' };

export const labelAksi = (def: DefinisiGame, kind: string): string => ambilMilik(def.AKSI, kind)?.label ?? kind;

export function efekAksiKoin({ def, dokumen }: PropsDuaTim, kind: string, koin: number): string {
  const skala = def.skalaArena(dokumen.aturan);
  return def.efekKoin && koin > 0 ? def.efekKoin(kind, koin, skala) : def.efekAksi(kind, skala);
}

function efekBaris(game: PropsDuaTim, { pemicu, aksi: { kind, n } }: EventAturan, tim: Tim): string {
  const { def, dokumen } = game;
  if (def.efekKoin && pemicu.koin > 0 && KIND_KOIN_TANJAKAN.has(kind)) {
    return efekAksiKoin(game, kind, pemicu.koin) + (n > 1 ? ` · ${n} kendaraan` : '');
  }
  const efek = def.efekAksi(kind, def.skalaArena(dokumen.aturan), dokumen.aturan);
  if (kind === 'like') return tandaTim(tim) + efek;
  return n > 1 ? `${efek} ×${n}` : efek;
}

/** The tier actions that a gift's price buys in a game with locked columns; null when that is just the row's action. */
function pecahBarisKunci(def: DefinisiGame, { pemicu, aksi }: EventAturan, tim: Tim) {
  const bagian = def.kolomKunci ? def.pecahKolom?.(koinBarisGift(pemicu) || 1, tim) : null;
  if (!bagian?.length) return null;
  return bagian.length === 1 && bagian[0].n === 1 && bagian[0].kind === aksi.kind ? null : bagian;
}

/** What a row shows of its action, and its test. */
export function uraiBaris(game: PropsDuaTim, baris: EventAturan) {
  const { def } = game;
  const tim = def.timBaris(baris);
  const pecahan = pecahBarisKunci(def, baris, tim);
  const bagian = pecahan ?? [baris.aksi];
  const meter = bagian.reduce((jumlah, { kind, n }) => jumlah + def.meter(kind) * n, 0);
  return {
    tim,
    /** The action that the picture shows. */
    pertama: bagian[0],
    nama: pecahan
      ? pecahan.map(({ kind, n }) => labelAksi(def, kind) + (n > 1 ? ` ×${n}` : '')).join(' + ')
      : labelAksi(def, baris.aksi.kind),
    efek: pecahan ? `${tim} ${formatDesimal(meter)} m` : efekBaris(game, baris, tim),
    async coba() {
      for (const { kind, n } of bagian) if (!(await cobaAksiGame(def.id, kind, n))) return;
    },
  };
}

/** What viewers can do for nothing; "" when all of it is off. */
export function teksCaraGratis(join: SetelanJoin): string {
  const daftar = hurufBesarAwal(sebutkan(pemicuNyala(join)));
  return [daftar && `${daftar} mendorong untuk tim penonton.`, join.komentar && 'Ketik kata tim = gabung.']
    .filter(Boolean)
    .join(' ');
}

/** How a viewer without a team gets one. */
export const teksMasukTim = ({ TIM }: DefinisiGame, join: SetelanJoin): string =>
  `Penonton yang belum punya tim lalu mengirim ${caraMasukTim(join)} otomatis masuk tim yang pemainnya lebih sedikit (seri: ${TIM.mundur.judul}). Host tetap bermain bersama ${TIM.maju.judul}. Tim pemain berlaku sepanjang live.`;
