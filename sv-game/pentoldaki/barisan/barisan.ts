/*
 * Keeps the crowd round the cart and paints it frame by frame. Events start short effects,
 * `perbarui` moves figures, cart and notes on by `dt`, and `gambar` hands each painter the same
 * refilled scene record. The tails of the two teams also place the badges and the newcomers. Each
 * draw empties the pin list before the figure painters refill it, so `label` is as old as the last
 * draw.
 */
import type { Ctx } from '../../runtime/kanvas/jalur';
import { DAFTAR_TIM, type Tim } from '../../shared/tim';
import type { IntiPentoldaki, KeadaanPentoldaki, KejadianPentoldaki } from '../inti';
import type { KameraPentoldaki } from '../kamera';
import type { LerengPentoldaki } from '../lereng';
import { raksasaTampil } from '../raksasa';
import { PENEMPATAN_PENTOLDAKI } from '../tokoh';
import { isiAkhirInfo } from './akhir';
import { buatLukisGerobak } from './lukis-gerobak';
import { gambarKucing } from './lukis-kucing';
import { gambarPembeli } from './lukis-pembeli';
import { buatPendatang } from './pendatang';
import { buatPapanPin } from './pin';
import { buatRegu } from './regu';
import { ruangKucing } from './susun';
import type { AdeganBarisan, AkhirInfo, BarisanPentoldaki, KuatEfekBarisan, TokohBarisan } from './tipe';
import { buatLencanaLebih } from './tulisan';

const TEBAL_GARIS_METER = 0.045;

interface BahanBarisan {
  dunia: LerengPentoldaki;
  inti: Pick<IntiPentoldaki, 'barisan'>;
}

/** The crowd round the cart: a figure for each shown member, the cart, and the seller. */
export function buatBarisanPentoldaki({ dunia, inti }: BahanBarisan): BarisanPentoldaki {
  const regu = { maju: buatRegu('maju'), mundur: buatRegu('mundur') };
  const lencana = { maju: buatLencanaLebih('maju'), mundur: buatLencanaLebih('mundur') };
  const ekor = (tim: Tim) => regu[tim].ekor();
  const gerobak = buatLukisGerobak();
  const pendatang = buatPendatang(ekor);
  const pin = buatPapanPin();
  const akhir: AkhirInfo = { maju: false, t: 0, brak: false, u: 0 };
  let simpananAdegan: AdeganBarisan | undefined;
  // Minus infinity makes the time since a crowning infinite, so no king sparkles before the first
  // `raja` event.
  let saatNobat = Number.NEGATIVE_INFINITY;

  // Only the lift is dropped at a new round. The next updates ease each figure back up to its row,
  // while `ox` runs on unbroken.
  function turunKeBarisDepan(tokoh: TokohBarisan) {
    tokoh.oy = 0;
  }

  function kejadian(isi: KejadianPentoldaki, tv: number) {
    if (isi.t === 'gabung') pendatang.gabung(isi, tv);
    else if (isi.t === 'raja') saatNobat = tv;
    else if (isi.t === 'kena') gerobak.tabrak();
    else if (isi.t === 'ronde') for (const tim of DAFTAR_TIM) regu[tim].tokoh.forEach(turunKeBarisDepan);
  }

  function perbarui(dt: number, S: KeadaanPentoldaki, tv: number, kamera?: KameraPentoldaki) {
    const ruang = ruangKucing(S.pos, kamera);
    // A team matches its figures to the ranking only when it gets another object than last time:
    // identity counts, not content.
    for (const tim of DAFTAR_TIM) regu[tim].perbarui(dt, S, tv, inti.barisan(tim), ruang);
    gerobak.perbarui(dt, S);
    pendatang.perbarui(tv);
  }

  function siapkanAdegan(ctx: Ctx, kamera: KameraPentoldaki, S: KeadaanPentoldaki, tv: number): AdeganBarisan {
    simpananAdegan ??= { ctx, kamera, dunia, S, tv, meter: 0, tebal: 0, akhir: null };
    const adegan = simpananAdegan;
    adegan.ctx = ctx;
    adegan.kamera = kamera;
    adegan.S = S;
    adegan.tv = tv;
    adegan.meter = kamera.skala();
    adegan.tebal = TEBAL_GARIS_METER * adegan.meter;
    adegan.akhir = isiAkhirInfo(S, akhir);
    return adegan;
  }

  function gambarGeng(adegan: AdeganBarisan, kuatRaksasa: number) {
    // The king is left out of the row, pin included, while his effect is above 0.3 or
    // `raksasaTampil` holds. Once the round is decided he is drawn again.
    const rajaMembesar = !adegan.akhir && (kuatRaksasa > 0.3 || raksasaTampil(adegan.S, 'mundur'));
    for (const tokoh of regu.mundur.tokoh) {
      if (!tokoh.raja || !rajaMembesar) gambarKucing(adegan, tokoh, pin, adegan.tv - saatNobat);
    }
  }

  function gambarLencana(adegan: AdeganBarisan) {
    const { kamera, S } = adegan;
    const batasKanan = Math.min(S.pos + ruangKucing(S.pos, kamera) - 0.5, kamera.kanan() - 2.3);
    // The badge follows the tail but is held inside the left edge: with the cart at 10, a tail of
    // -4 and the edge at 4, it takes 5.9 over 5.3.
    lencana.maju(adegan, regu.maju.lebih, Math.max(S.pos + ekor('maju') - 0.7, kamera.kiri() + 1.9));
    lencana.mundur(adegan, regu.mundur.lebih, Math.min(S.pos + ekor('mundur') + 0.8, batasKanan));
  }

  function gambar(ctx: Ctx, kamera: KameraPentoldaki, S: KeadaanPentoldaki, tv: number, kuat?: KuatEfekBarisan) {
    const adegan = siapkanAdegan(ctx, kamera, S, tv);
    const nyebur = adegan.akhir?.brak && !adegan.akhir.maju;
    // Cutting the length keeps the very array that `label` handed out; a new one would leave its
    // holders with old pins.
    pin.daftar.length = 0;
    gambarGeng(adegan, kuat?.rajaRaksasa ?? 0);
    gerobak.gambarGerobak(adegan, kuat?.turbo ?? 0);
    // Later figures cover earlier ones: the seller goes behind the buyers, except after a lost
    // round's break, when he is painted over them.
    if (!nyebur) gerobak.gambarMang(adegan);
    for (const tokoh of regu.maju.tokoh) gambarPembeli(adegan, tokoh, pin);
    if (nyebur) gerobak.gambarMang(adegan);
    if (!adegan.akhir) gambarLencana(adegan);
    pendatang.gambar(adegan);
  }

  return {
    kejadian,
    perbarui,
    gambar,
    label: pin.daftar,
    akhirInfo: (S) => isiAkhirInfo(S, akhir),
    ekor,
    jumlahTokoh: () => regu.maju.tokoh.length + regu.mundur.tokoh.length,
    hostX: (S) => S.pos - PENEMPATAN_PENTOLDAKI.hostJarak,
  };
}
