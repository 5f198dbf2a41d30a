import { AKSI_M } from '../../../shared/tangga/melayang';
import { ambilSprite } from '../../aset/pemuat';
import { SENI_GIFT } from '../../aset/seni-gift';
import { guncang, kilatLayarTangga } from '../../efek-layar';
import type { DorongTangga } from '../../inti/tipe';
import { keadaanTangga as S } from '../../keadaan';
import { AKSI_BARU, KATALOG_M } from '../../lajur';
import { partikelCincin, semburPartikel } from '../../partikel/sembur';
import { type Ctx, isiJalur, jalurLingkaran } from '../../seni/kanvas';
import { gambarSpriteTangga } from '../../seni/sprite';
import { tambahPahlawan } from '../../splash/pahlawan';
import type { ProyektilTangga } from '../../tipe-visual';
import { aksiBaruDari } from './lacak';
import { titikAksiHost } from './panggung';

// How a new action's gift is shown before it flows: its hero on the card, the icon that he throws, and the hit.

const WARNA = {
  naik: { bintang: ['#2CC8EE', '#FFE27A', '#FFFFFF'], cincin: '#FFE27A', kilat: '#FFF2C0', cakram: '#FFE27A' },
  turun: { bintang: ['#FF6B5F', '#B266FF', '#FFFFFF'], cincin: '#E9B8FF', kilat: '#F2D0FF', cakram: '#B266FF' },
};

const ID_IKON = Object.fromEntries(AKSI_BARU.map((km) => [km, `ikon.${km}`]));
const LEBAR_IKON = 74;
const opsiIkon = { skala: 1, sudut: 0 };

/** Gives the new lanes their heroes and face cards. The melayang frames must be in the atlas by then. */
export function daftarkanPahlawanBaru() {
  for (const km of AKSI_BARU) {
    const { lajur, sisi } = KATALOG_M[km];
    const pahlawan = `pahlawan.${km}`;
    tambahPahlawan(lajur, sisi, pahlawan);
    SENI_GIFT[lajur] = { kartu: ID_IKON[km], pahlawan };
  }
}

/** False for a classic lane's prop, and while the icon is not loaded: the engine's drawing takes those. */
export function gambarProyektilBaru(ctx: Ctx, { g, x, y, t0 }: ProyektilTangga): boolean {
  const km = aksiBaruDari(g);
  const ikon = km && ambilSprite(ID_IKON[km]);
  if (!ikon) return false;
  ctx.save();
  ctx.globalAlpha *= 0.5;
  jalurLingkaran(ctx, x, y, 34);
  isiJalur(ctx, WARNA[g.sisi].cakram);
  ctx.restore();
  opsiIkon.skala = LEBAR_IKON / ikon.w;
  opsiIkon.sudut = 0.3 * Math.sin(8 * (S.now - t0));
  return gambarSpriteTangga(ctx, ikon, x, y, opsiIkon);
}

/** For the core's `kena`; a classic lane's push is left to the engine. */
export function efekKenaAksiBaru(dorong: DorongTangga) {
  const km = aksiBaruDari(dorong);
  if (!km) return;
  const { tingkat, kuasai } = AKSI_M[km];
  const { bintang, cincin, kilat } = WARNA[dorong.sisi];
  const { x, y } = titikAksiHost().badan;
  semburPartikel(x, y, false, 10 + 2 * tingkat, { j: 'bintang', w: bintang, v0: 120, v1: 360, ay: 200, u0: 4, u1: 8 });
  partikelCincin(x, y, false, cincin, 10, 90 + 10 * tingkat, 0.4, 7);
  if (!kuasai) return;
  kilatLayarTangga(0.25, kilat, true);
  guncang(0.35);
}
