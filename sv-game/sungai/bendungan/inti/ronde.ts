import { coba } from '../../../runtime/coba';
import { podiumTimDariDaftar } from '../../../shared/aturan/penonton';
import { AIR_MAKS_BENDUNGAN, AIR_MIN_BENDUNGAN, PUNCAK_BENDUNGAN, type SisiBendungan } from '../../../shared/bendungan';
import { jepit } from '../../../shared/bersih/saring';
import { perSisi } from '../../bersama/adu';
import { alirkan } from '../../bersama/aliran';
import { tigaTeratas } from '../../bersama/peringkat';
import { DAFTAR_SISI } from '../tetapan';
import type { KendaliDerek } from './derek';
import { tampilkanTertahan } from './gift';
import { awalRonde, GUNCANG_MAKS, kuatAdu, tulisWin } from './keadaan';
import type { AkhirRonde, KonteksBendungan } from './tipe';

const AIR_TINGGI = 0.7 * PUNCAK_BENDUNGAN;
const HP_KRITIS = 30;
/** Seconds that a result has at least, as in the rules. */
const HASIL_MIN = 3;
/** The reservoir behind a broken wall: metres a second, and where it stops. */
const SURUT = { laju: 1.6, sampai: 3 };

export function rondeBaru(K: KonteksBendungan): void {
  const { S, hud } = K;
  Object.assign(S, awalRonde(K.aturan), { ronde: S.ronde + 1 });
  K.adu.jendela.length = 0;
  K.bocor.reset();
  K.derek.reset();
  K.pentas.adu(0);
  K.pentas.pulihkan();
  // A command may come in the middle of a clash or a countdown.
  hud.adu(null);
  hud.hitung(0);
  hud.kritis(false);
  hud.ronde({ ronde: S.ronde });
  tampilkanTertahan(K);
  K.suara?.bunyi('bel');
}

export function selesaiAduBendungan(K: KonteksBendungan, menang: SisiBendungan | null, meter: number): void {
  K.pentas.adu(0);
  if (!menang) {
    K.hud.adu(null);
    return;
  }
  const persen = K.aturan.bonusAdu;
  const bonus = (meter * persen) / 100;
  alirkan(K.aliran, menang === 'jaga' ? -bonus : bonus, 1.5);
  K.hud.aduSelesai({ menang, bonus, persen });
  K.suara?.bunyi('pemenang', { bonus: bonus > 0 });
}

/**
 * A round that a big gift ended at once has no longer result than it had play: while two fans answer each other with such
 * gifts, viewers would else see little but results.
 */
const ukurHasil = ({ S: { sisa }, aturan: { durasi, jedaHasil } }: KonteksBendungan) =>
  Math.min(jedaHasil, Math.max(HASIL_MIN, Math.ceil(durasi - sisa)));

function akhiriRondeBendungan(K: KonteksBendungan, hasil: AkhirRonde) {
  const { S, hud, suara, G } = K;
  Object.assign(S, { fase: 'hasil', hasil, hasilT: 0, winSebelum: S.win });
  tulisWin(K, S.win + (hasil === 'menang' ? 1 : -1));
  K.derek.S.hidup = false;
  K.adu.akhiri();
  hud.hitung(0);
  hud.kritis(false);
  // A result that cannot be shown is reported all the same.
  coba(() => K.pentas.akhir(hasil));
  if (hasil === 'menang') {
    suara?.bunyi('menang');
    suara?.bunyi('sorak', { tunda: 0.6 });
  } else {
    K.bocor.reset();
    S.guncang = GUNCANG_MAKS;
    suara?.bunyi('jebol');
    G.gerakLambat?.(0.35, 1.6);
  }

  const mvp = perSisi(DAFTAR_SISI, (g) =>
    tigaTeratas(S.mvp[g], ({ m }) => m).map((nama) => ({ nama, ...S.mvp[g][nama] })),
  );
  const podium = podiumTimDariDaftar(
    DAFTAR_SISI.flatMap((g) =>
      Object.entries(S.koinTim[g]).map(([nama, { m, av }], t) => ({
        nama,
        koin: m,
        av,
        t,
        tim: g === 'jaga' ? 'maju' : 'mundur',
      })),
    ),
  );
  const { ronde, win, winSebelum } = S;
  S.dataHasil = { hasil, ronde, win, winSebelum, mvp, podium, jeda: ukurHasil(K) };
  hud.hasil(S.dataHasil);
  G.onHasil?.({ hasil, ronde, win, mvp, podiumTim: podium });
}

function langkahAir({ S, aturan, bocor }: KonteksBendungan, dt: number, laju: number) {
  S.air = jepit(S.air + (laju + aturan.naikAlami) * dt, AIR_MIN_BENDUNGAN, AIR_MAKS_BENDUNGAN);
  const luap = Math.max(0, S.air - PUNCAK_BENDUNGAN);
  S.hp = Math.max(0, S.hp - (luap * aturan.luapRusak + bocor.aktif.length * aturan.bocorRusak) * dt);
  if (aturan.bocorAlami <= 0 || S.air <= AIR_TINGGI) return;
  S.bocorT += dt;
  if (S.bocorT < aturan.bocorAlami) return;
  S.bocorT = 0;
  bocor.buka();
}

function peringatkan({ S, hud, suara }: KonteksBendungan, dt: number) {
  const t = Math.ceil(S.sisa);
  if (t >= 1 && t <= 10 && t !== S.hitung) {
    S.hitung = t;
    hud.hitung(t);
    suara?.bunyi('detik', { akhir: t <= 3 });
  }
  const kritis = S.hp < HP_KRITIS;
  hud.kritis(kritis);
  S.kritisT = kritis ? S.kritisT - dt : 0;
  if (!kritis || S.kritisT > 0) return;
  S.kritisT = 2.5;
  suara?.bunyi('bel');
}

/** One step of a round in play; `laju` is the actions' water in metres a second. */
export function langkahMain(K: KonteksBendungan, dt: number, laju: number, kendali: () => KendaliDerek): void {
  const { S } = K;
  S.sisa = Math.max(0, S.sisa - dt);
  langkahAir(K, dt, laju);
  K.derek.step(dt, kendali());
  K.adu.step(dt, K.waktuMain);
  if (S.adu) K.pentas.adu(kuatAdu(S));
  peringatkan(K, dt);
  if (S.hp <= 0) akhiriRondeBendungan(K, 'kalah');
  else if (S.sisa <= 0) akhiriRondeBendungan(K, 'menang');
}

/** A snapshot of a result may lack it. */
export const lamaHasil = ({ S, aturan }: KonteksBendungan): number => S.dataHasil?.jeda ?? aturan.jedaHasil;

export function langkahHasil(K: KonteksBendungan, dt: number): void {
  const { S } = K;
  S.hasilT += dt;
  if (S.hasil === 'kalah' && S.air > SURUT.sampai) S.air = Math.max(SURUT.sampai, S.air - SURUT.laju * dt);
  if (S.hasilT >= lamaHasil(K)) rondeBaru(K);
}
