/*
 * Builds the melayang game by handing the common engine a core, a set of hooks and extra
 * listeners. After each tick of the core the stones are marked; after the host's update come the
 * new actions, the spectators and the check for a duel of giants. Much of the state lives in
 * shared module objects, which is why a page can hold only one game and why a reset must clear
 * them. The assembly order matters, since hooks refer to sounds that are created later.
 */
import { fmtAngka } from '../../shared/angka';
import { opsiInti, rakitGame } from '../game/rakit';
import { barisStat, duaSisi, waktuSinema } from '../game/stat';
import type { BarisStat, BedaGame, GameTangga, OpsiGame } from '../game/tipe';
import { TANDA_SISI } from '../hud/teks';
import { buatIntiMelayang, type IntiMelayang } from '../inti/melayang';
import { presetKualitas, keadaanTangga as S } from '../keadaan';
import { tambahAksiMKeTabel } from '../lajur';
import { perbaruiSinema } from '../sinema';
import { daftarkanPahlawanBaru, efekKenaAksiBaru, perbaruiAksiBaru } from './aksi';
import { gabungAsetMelayang } from './aset';
import { mulaiRondeTanda, tandaiGeseran } from './batu/tanda';
import { catatGiftGabung, keadaanKuasai } from './hud';
import { keadaanMelayang as M, resetMelayang } from './keadaan';
import { bacaKunciGiftMelayang, masukkanAksi } from './kunci-gift';
import { buatLapisMelayang } from './lapis';
import { buatLapisPenonton } from './penonton/lapis';
import { buatRegu } from './penonton/regu';
import type { ReguPenonton } from './penonton/tipe';
import { tanpaKameraSinema } from './sinema';
import { buatSuaraMelayang } from './suara';
import { buatTimMelayang, type TimMelayang } from './tim';

export interface GameMelayang extends GameTangga<IntiMelayang>, Pick<TimMelayang, 'pendukung'> {
  readonly regu: ReguPenonton;
}

/** Seconds that the result's banner has before a podium. */
const LAMA_BANNER_HASIL = 0.7;

const PEMANASAN: BedaGame['pemanasan'] = {
  huruf: '+0123456789−×▲▼ ADUKTSERIMNGPHB!:',
  ukuran: [12, 13, 15, 16, 17, 18, 20, 21, 22, 24, 28, 30, 46],
};

/** Pushes of this version need not be whole steps; their floating numbers are. */
function bulatkanAngka() {
  for (const angka of S.angka) {
    const { nilai, sisi, n, kunci } = angka;
    // Whole values keep the engine's own text. A value of 2.6 from three gifts becomes the side's
    // sign followed by 3 ×3, while likes show no count.
    if (!Number.isFinite(nilai) || Number.isInteger(nilai)) continue;
    angka.teks = `${TANDA_SISI[sisi]}${Math.round(nilai)}${n > 1 && kunci !== 'like' ? ` ×${n}` : ''}`;
  }
}

function beriJalanPodium() {
  if (!S.podium?.tiga.length) return;
  for (const banner of S.banner) {
    const hasil = banner.jenis === 'besar' && (banner.teks === 'MENANG!' || banner.teks === 'KALAH!');
    // The smaller of the two is taken, so a banner that is already shorter is not prolonged. With
    // nobody on the podium, the banners keep their full time.
    if (hasil) banner.dur = Math.min(banner.dur, LAMA_BANNER_HASIL);
  }
}

/** These follow the engine's own listeners, whose numbers and banners they change. */
function pasangPendengar(inti: IntiMelayang, regu: ReguPenonton) {
  inti.on('gift', catatGiftGabung);
  inti.on('kena', bulatkanAngka);
  inti.on('kena', efekKenaAksiBaru);
  inti.on('menang', beriJalanPodium);
  inti.on('kalah', beriJalanPodium);
  // tandaiBatu also notices a changed round, but only when a stone is crossed; this clears the old
  // trails at once.
  inti.on('rondeBaru', mulaiRondeTanda);
  inti.on('reset', () => {
    resetMelayang();
    regu.reset();
  });
}

/** True in the tick in which a duel becomes one of giants. */
function perbaruiKuasai(): boolean {
  // Must be read first: keadaanKuasai refills the very record that M.kuasaiM points to, so
  // afterwards old and new would be equal and no duel would ever be noticed.
  const sebelum = M.kuasaiM?.jenis;
  M.kuasaiM = keadaanKuasai();
  return M.kuasaiM.jenis === 'raksasa' && sebelum !== 'raksasa';
}

function statMelayang(inti: IntiMelayang, baris: Readonly<BarisStat>): Partial<BarisStat> {
  const { naik, turun } = inti.kuasai();
  const partikel = `partikel ${S.jumlahPartikel} / ${presetKualitas().partikel}`;
  return {
    tangga: `${baris.tangga}  [melayang]`,
    tangki: barisStat('KUASAI', `${duaSisi(naik, turun, 1)} dtk`),
    gift: `${baris.gift}  (di jalan ${fmtAngka(inti.tertunda())})`,
    partikel: barisStat('Penonton', `${Object.keys(S.roster).length}  batu ${M.statDuniaM.batu}  ${partikel}`),
    sinema: S.sinema ? barisStat('Cutscene', `${waktuSinema(S.sinema)} dtk`) : baris.sinema,
  };
}

/** The melayang version on the common engine. A page has one. */
export function buatGameMelayang(opsi: OpsiGame): GameMelayang {
  gabungAsetMelayang();
  tambahAksiMKeTabel();
  daftarkanPahlawanBaru();
  resetMelayang();
  const inti = buatIntiMelayang(opsiInti(opsi));
  const regu = buatRegu();
  const tim = buatTimMelayang(inti);
  const penonton = buatLapisPenonton(regu, tim.pendukung);

  const beda: BedaGame = {
    masukkan: masukkanAksi,
    bacaKunci: bacaKunciGiftMelayang,
    terimaTim(pesan, baru, pertama) {
      // suaraM is declared further down. The hooks may name it because they run later; one called
      // while rakitGame is still working would throw a ReferenceError.
      if (tim.terima(pesan, baru, pertama)) suaraM.gabung();
    },
    setelahInti: tandaiGeseran,
    setelahHost(dt) {
      // Actions move on before the spectators do, and the duel is checked last, once per update.
      perbaruiAksiBaru(dt);
      penonton.lewatkan(dt);
      if (perbaruiKuasai()) suaraM.raksasa();
    },
    perbaruiSinema: (dt) => tanpaKameraSinema(perbaruiSinema, dt, undefined),
    lapis: buatLapisMelayang(penonton, () => suaraM.podium()),
    pemanasan: PEMANASAN,
    stat: (baris) => statMelayang(inti, baris),
  };

  const game = rakitGame(inti, beda, opsi);
  const suaraM = buatSuaraMelayang(opsi.suara ?? null, inti);
  // bulatkanAngka and beriJalanPodium edit entries that must already be in S.angka and S.banner,
  // so these listeners are added after the assembly.
  pasangPendengar(inti, regu);
  // Extends the assembled object itself instead of copying it, so references taken during the
  // assembly stay valid.
  return Object.assign(game, { regu, pendukung: tim.pendukung });
}
