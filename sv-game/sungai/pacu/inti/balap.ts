import { jepit } from '../../../shared/bersih/saring';
import { POS_PACU, SISI_HUD } from '../tetapan';
import { isiPanggil } from './gift';
import { gayaSpanduk, terdepan } from './keadaan';
import type { KonteksLomba } from './tipe';

/** Beyond this lead the current grows with its square. */
const SKALA_ARUS = 300;
/** The lead must pass this to change hands. */
const AMBANG_PEMIMPIN = 4;
export const BATAS_KEMUDI = 1.7;

/** However large the lead, both boats stay in the picture. */
const selisihTampil = (gap: number): number => 24 * Math.tanh(gap / 150);

/** `dorong` is Kawan's push less Lawan's, in m/s. */
export function majukanPerahu({ S, s, irama }: KonteksLomba, dt: number, dorong: number): void {
  const host = S.tabrakT > 0 ? irama.bonus() * 0.2 - 0.35 : irama.bonus();
  const saingan = (irama.k.bonus * s.lawanAuto) / 100;
  // At a huge lead a whole step of the current would throw it over to the other side.
  const hanyut = Math.min(0.5, (s.arusBalik / 100) * (1 + (S.gap / SKALA_ARUS) ** 2) * dt);
  S.gap += (s.laju * (host - saingan) + dorong) * dt - hanyut * S.gap;
  S.rata += s.laju * dt;
  const separuh = selisihTampil(S.gap) / 2;
  S.lajuK = (S.rata + separuh - S.posK) / dt;
  S.lajuL = (S.rata - separuh - S.posL) / dt;
  S.posK = S.rata + separuh;
  S.posL = S.rata - separuh;
}

export function kemudikan({ S, irama }: KonteksLomba, dt: number, arah: number): void {
  if (irama.k.kemudi) S.kemudi = jepit(S.kemudi + jepit(arah, -1, 1) * 3.2 * dt, -BATAS_KEMUDI, BATAS_KEMUDI);
  else S.kemudi *= Math.max(0, 1 - 3 * dt);
}

function periksaSalip({ S, hud, bunyi }: KonteksLomba, dt: number) {
  S.salipJeda = Math.max(0, S.salipJeda - dt);
  const g = terdepan(S);
  if (Math.abs(S.gap) <= AMBANG_PEMIMPIN || g === S.pemimpin) return;
  const menyalip = S.pemimpin !== '' && S.salipJeda === 0 && S.rata > 60 && !S.finis100 && !S.adu;
  S.pemimpin = g;
  if (!menyalip) return;
  S.salipJeda = 10;
  hud.sinema.antre({ jenis: 'kamera', gaya: 'salip', kind: 'salip', tim: SISI_HUD[g], lama: 1.6 });
  hud.spanduk(g === 'kawan' ? 'KAWAN MENYALIP!' : 'LAWAN MENYALIP!', gayaSpanduk(g));
  bunyi('sorak', { pendek: true });
}

/** The moments along the course: overtakes, checkpoints, the call to save a boat, the last stretch. */
export function periksaMomen(K: KonteksLomba, dt: number): void {
  const { S, s, hud, bunyi } = K;
  const g = terdepan(S);
  periksaSalip(K, dt);
  if (S.pos < POS_PACU.length && S.rata >= POS_PACU[S.pos] * S.panjang) {
    S.pos++;
    hud.spanduk(`POS ${S.pos} · ${g.toUpperCase()} TERDEPAN`, gayaSpanduk(g));
    bunyi('bel');
    isiPanggil(K, g, Math.round(0.2 * s.panggilTarget));
  }
  if (!S.selamat && S.rata >= S.panjang - 170 && Math.abs(S.gap) > 2 && Math.abs(S.gap) < 90) {
    S.selamat = true;
    bunyi('detik', { akhir: true });
  }
  if (!S.finis100 && Math.max(S.posK, S.posL) >= S.panjang - 100) {
    S.finis100 = true;
    hud.spanduk('FINIS 100 M!');
    bunyi('detik', { akhir: true });
  }
}
