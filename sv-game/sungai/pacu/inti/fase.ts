import { coba } from '../../../runtime/coba';
import { jepit } from '../../../shared/bersih/saring';
import { LAMA_INTRO_PACU } from '../tetapan';
import { kemudikan, majukanPerahu, periksaMomen } from './balap';
import { terapkanGift } from './gift';
import { awalLomba, gayaSpanduk, mvpSisi, terdepan, tiapSisi, tulisWin } from './keadaan';
import type { KonteksLomba } from './tipe';

/** So long the finish is seen without the card. */
const TUNGGU_KARTU = 2.4;
/** The most speed that a boat keeps behind the gate, as a multiple of the race's. */
const LUNCUR_MAKS = 2;

/** A race from its intro to its result, and on to the next one. */
export function buatFase(K: KonteksLomba) {
  const { S, s, hud, irama, bunyi } = K;
  let detikTampil = 0;
  let ditahan = false;

  function rondeBaru() {
    Object.assign(S, awalLomba(s), { ronde: S.ronde + 1 });
    K.adu.jendela.length = 0;
    K.aliran = tiapSisi(() => []);
    K.kartu = null;
    detikTampil = 0;
    irama.henti();
    irama.cepat(1);
    hud.adu(null);
    hud.hasil(null);
    hud.hitung();
  }

  function intro(dt: number) {
    if (S.introT === LAMA_INTRO_PACU) {
      hud.spanduk(`LOMBA ${S.ronde}`);
      bunyi('gong');
    }
    S.introT = Math.max(0, S.introT - dt);
  }

  function hitungMundur(dt: number) {
    S.siapT -= dt;
    const detik = Math.ceil(S.siapT);
    if (detik > 0 && detik !== detikTampil) {
      detikTampil = detik;
      hud.hitung(detik);
      bunyi('detik');
    }
    if (S.siapT > 0) return;
    S.fase = 'main';
    irama.mulai();
    hud.hitung('DAYUNG!');
    bunyi('pemenang');
    bunyi('dentum');
    for (const entri of K.tunda.splice(0)) terapkanGift(K, entri);
  }

  function rayakan() {
    K.pentas.pesta(terdepan(S));
    bunyi('kembangApi', { tunda: 0.2 });
    if (S.juara) {
      hud.spanduk('JUARA!', gayaSpanduk('kawan'));
      bunyi('juara', { tunda: 0.8 });
      for (const tunda of [1.3, 2.2, 3.1]) bunyi('kembangApi', { tunda });
    }
    bunyi(S.hasil);
    if (S.hasil === 'menang') bunyi('sorak', { tunda: 0.5 });
  }

  function finis() {
    const menang = terdepan(S) === 'kawan';
    const hasil = menang ? 'menang' : 'kalah';
    Object.assign(S, { fase: 'hasil', hasil, hasilT: 0, winSebelum: S.win });
    // A last-second gift moves the boats by hundreds of metres a second; they would coast out of the world.
    S.lajuK = jepit(S.lajuK, 0, LUNCUR_MAKS * s.laju);
    S.lajuL = jepit(S.lajuL, 0, LUNCUR_MAKS * s.laju);
    tulisWin(K, S.win + (menang ? 1 : -1));
    const { ronde, win, winSebelum } = S;
    S.juara = menang && win >= s.targetWin && winSebelum < s.targetWin;
    irama.henti();
    K.adu.akhiri();
    // A result that cannot be celebrated is reported all the same.
    coba(rayakan);
    K.G.gerakLambat?.(0.4, 1.3);
    const selisih = Math.abs(S.gap);
    const mvp = tiapSisi((g) => mvpSisi(K, g));
    S.dataHasil = { hasil, win, winSebelum, selisih, mvp, jeda: s.jedaHasil };
    if (s.sinematik === 'mati') hud.hasil(S.dataHasil);
    else K.kartu = S.dataHasil;
    K.G.onHasil?.({ hasil, ronde, win, mvp, selisih });
  }

  function balap(dt: number, dorong: number, arah: number) {
    S.waktu += dt;
    K.jamMain += dt;
    irama.step(dt);
    K.adu.step(dt, K.jamMain);
    majukanPerahu(K, dt, dorong);
    kemudikan(K, dt, arah);
    periksaMomen(K, dt);
    if (Math.max(S.posK, S.posL) >= S.panjang) finis();
  }

  function meluncur(dt: number) {
    const rem = Math.max(0, 1 - 0.6 * dt);
    S.lajuK *= rem;
    S.lajuL *= rem;
    S.posK += S.lajuK * dt;
    S.posL += S.lajuL * dt;
    S.rata = (S.posK + S.posL) / 2;
    S.hasilT += dt;
    if (K.kartu && S.hasilT >= TUNGGU_KARTU) {
      hud.hasil(K.kartu);
      K.kartu = null;
    }
    hud.jeda(s.jedaHasil - S.hasilT);
    if (S.hasilT >= s.jedaHasil) rondeBaru();
  }

  function step(dt: number, dorong: number, arah: number) {
    if (S.fase === 'main') balap(dt, dorong, arah);
    else if (S.fase === 'hasil') meluncur(dt);
    else if (S.introT > 0) intro(dt);
    else if (!ditahan) hitungMundur(dt);
  }

  return {
    ...{ step, rondeBaru },
    /** Keeps a race from counting down, until the streamer's rules have come. */
    tahan(on: boolean) {
      ditahan = on;
    },
  };
}
