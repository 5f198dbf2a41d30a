/*
 * Adds two other endings to the core's own: in timer mode the car loses by staying behind the
 * start line too long, in dinding mode a second wall at the finish has to be pushed down. The mode
 * is locked by mulaiRonde, langkah keeps the clock and walls up to date, and akhiri reports the
 * result to the core. Several layers can share one G; they register in a list there, and the hooks
 * pick the layer that answers at each call. State that outlives a call is in st, which the caller
 * can save and give back through pulih.
 */
import { adalahRekam, jepit, keRekam } from '../../shared/bersih/saring';
import { MODE_MENANG } from '../../shared/tanjakan/pilihan';
import { DASAR_TANJAKAN, HITUNG_AKHIR } from '../../shared/tanjakan/tabel';
import type { IntiTanjakan, LapisMenang } from '../tipe';
import { detikAkhir, SETENGAH_MOBIL } from './langkah';
import { BATAS_START } from './mobil';
import type { CaraMenang, HitungMenang, KeadaanMenang, KunciMenang, ModeMenang, OpsiCaraMenang } from './tipe-menang';

/**
 * Stands in tekanT until the first press writes a time there.
 */
const BELUM_DITEKAN = -9;

const bacaMode = (nilai: unknown): ModeMenang => MODE_MENANG.find((mode) => mode === nilai) ?? 'keduanya';
const bacaAngka = (nilai: unknown, bawaan: number) =>
  typeof nilai === 'number' && Number.isFinite(nilai) ? nilai : bawaan;

/** The layer that answers the core: the first active one, else the first that holds a restored round. */
const lapisBerlaku = (lapis: readonly LapisMenang[]) =>
  lapis.find((l) => l.aktifF()) ?? lapis.find((l) => l.tahanPulih !== false);

/** One of three ways to end a round, laid over the core's own. The mode is locked when a round starts. */
export function buatCaraMenang(
  inti: Pick<IntiTanjakan, 'G' | 'S' | 'akhiri'>,
  awal: Partial<KeadaanMenang>,
  opsi: OpsiCaraMenang = {},
): CaraMenang {
  const { G, S } = inti;
  const { aktif = () => true, kini = () => performance.now() / 1000 } = opsi;
  const kosong: KeadaanMenang = { aturan: null, zS: 0, detikS: 0, fw: null, alasan: '' };
  // Fills in missing fields but goes on with the caller's own object, so the caller sees each
  // later change. Values already present win over the empty ones.
  const st = Object.assign(awal, { ...kosong, ...awal });
  let kunci: KunciMenang | null = null;
  let tahanPulih: LapisMenang['tahanPulih'] = false;
  // Minus infinity makes the first step of a round in another mode than keduanya save at once.
  let terakhirSimpan = Number.NEGATIVE_INFINITY;

  const simpan = () => {
    terakhirSimpan = kini();
    opsi.simpan?.();
  };
  const modeAturan = () => bacaMode(st.aturan?.menang);
  // The lock goes before the settings, so a mode changed during a round waits for the next one. An
  // inactive layer reports the core's own mode.
  const mode = () => (aktif() ? (kunci?.mode ?? modeAturan()) : 'keduanya');
  const zona = () => (G.track ? Math.max(1, G.track.ujung - G.track.finish) : DASAR_TANJAKAN.zonaFinish);
  const akhirDetik = () => detikAkhir(S.aturan.akhirDetik);
  const tahanDetik = () => Math.max(1, S.aturan.tahanFinish || DASAR_TANJAKAN.tahanFinish);

  function pasangBatasStart(on: boolean) {
    if (on) {
      // Moves the boundary back by the length of the zone, so the car has room behind the start
      // line.
      G.batasStart = BATAS_START - zona();
      opsi.geserBatas?.(zona());
      return;
    }
    // Another layer over this core may have set or restored the boundary that this one would take away.
    if (!aktif() && G.__caraMenang?.some((l) => l !== lapis && (l.aktifF() || l.tahanPulih !== false))) return;
    G.batasStart = undefined;
    opsi.geserBatas?.(0);
  }

  const kunciBaru = () => {
    kunci = { mode: modeAturan() };
  };

  function siapkan() {
    // Relies on the lock being set already, as mode() prefers it to the settings; mulaiRonde
    // therefore locks first.
    const dinding = aktif() && mode() === 'dinding';
    st.fw = dinding ? { hp: S.hpMax, hpMax: S.hpMax, jebol: false, tekanT: BELUM_DITEKAN } : null;
    st.zS = st.detikS = 0;
    pasangBatasStart(aktif() && mode() === 'timer');
    opsi.sesudahSiap?.();
  }

  function mulaiRonde() {
    if (aktif()) kunciBaru();
    siapkan();
  }

  /** Takes over a round in play: as the other layer over this core left it, else as the core itself has it. */
  function lanjutkan() {
    const { menangDitinggal: lama } = G;
    // What another layer left counts only for the same round. Otherwise the round goes on under
    // the core's own rules, with no wall or clock begun halfway.
    if (lama?.ronde !== S.ronde) {
      kunci = { mode: 'keduanya' };
      return;
    }
    ({ kunci } = lama);
    st.zS = lama.zS;
    st.fw = lama.fw;
    pasangBatasStart(kunci.mode === 'timer');
    opsi.sesudahSiap?.();
  }

  function sesuaikan() {
    if (!aktif()) return;
    // Outside play new settings take effect at once through a fresh start. In play only a layer
    // without a lock has something to take over.
    if (S.fase !== 'main') mulaiRonde();
    else if (!kunci) lanjutkan();
  }

  function akhiri(hasil: 'menang' | 'kalah', alasan: KeadaanMenang['alasan']) {
    // The reason is set and saved before the core ends the round, so it is already stored when the
    // core reacts.
    st.alasan = alasan;
    simpan();
    inti.akhiri(hasil, alasan);
  }

  /** The clock of a car that stays behind the start line; its last seconds run slower. */
  function langkahZona(x: number, dt: number) {
    const tahan = tahanDetik();
    // The front of the car has to be behind the line; once it crosses, the clock falls back to 0.
    const didalam = x + SETENGAH_MOBIL < 0;
    // With tahan = 10 and 3 last seconds, time runs normally up to zS = 7 and at HITUNG_AKHIR.laju
    // from there. At zS = 7.4 the shown second is ceil(2.6) = 3.
    if (didalam) st.zS += tahan - st.zS <= akhirDetik() ? dt * HITUNG_AKHIR.laju : dt;
    else st.zS = 0;
    st.detikS = didalam ? Math.max(0, Math.ceil(tahan - st.zS)) : 0;
    if (st.zS >= tahan) akhiri('kalah', 'zonaStart');
  }

  /** Both walls are as strong. When the rules change that in mid-round, each keeps the share that it has left. */
  function samakanTembok() {
    const { fw } = st;
    if (!fw || fw.hpMax === S.hpMax || !(fw.hpMax > 0)) return;
    // A finish wall with 50 of 100 left has 100 of 200 after the maximum doubles. The check above
    // rules out a division by zero.
    fw.hp *= S.hpMax / fw.hpMax;
    fw.hpMax = S.hpMax;
  }

  function langkah(dt: number, tick: boolean) {
    if (!aktif()) return;
    opsi.sebelumLangkah?.();
    samakanTembok();
    const cara = mode();
    if (S.fase !== 'main' || !G.car) {
      if (S.fase === 'siap') st.zS = 0;
      return;
    }
    // Saves about once a second, since clock and wall change all the time; under the core's own
    // rules there is nothing of this layer to store.
    if (cara !== 'keduanya' && kini() - terakhirSimpan > 1) simpan();
    // Keeps the core's finish clock at zero, so that holding the finish cannot end the round in
    // this mode.
    if (cara === 'dinding') S.finishT = 0;
    if (cara !== 'timer') return;
    // Refilled in each step, so pushes do not wear down the core's wall while the timer decides.
    S.hp = S.hpMax;
    if (tick) langkahZona(G.car.x, dt);
  }

  function tekanFinis(meter: number) {
    const { fw } = st;
    // The negated comparison turns away NaN as well as zero and negative metres.
    if (!aktif() || mode() !== 'dinding' || !fw || fw.jebol || !(meter > 0)) return;
    // The wall has to be on the current scale before metres of that scale are taken off.
    samakanTembok();
    fw.hp -= meter;
    fw.tekanT = kini();
    if (fw.hp > 0) return;
    fw.hp = 0;
    // Set before the round ends, so that a further press returns early and cannot win twice.
    fw.jebol = true;
    akhiri('menang', 'tembokFinis');
  }

  function tahanAkhir(apa: 'tembok' | 'finish') {
    // A restored hold goes before the mode. In dinding it holds back the finish; timer, and a
    // plain true from pulih, hold back the wall.
    const cara = tahanPulih || (aktif() ? mode() : 'keduanya');
    return cara === 'dinding' ? apa === 'finish' : cara !== 'keduanya' && apa === 'tembok';
  }

  function hitung(): HitungMenang | null {
    if (!aktif() || S.fase !== 'main') return null;
    const cara = mode();
    // The start clock goes first; the finish countdown shows only while the car is not being timed
    // behind the start.
    if (cara === 'timer' && st.zS > 0) return { sisi: 'start', sisa: Math.max(0, tahanDetik() - st.zS) };
    if (cara !== 'dinding' && S.finishT > 0) return { sisi: 'finis', sisa: Math.max(0, tahanDetik() - S.finishT) };
    return null;
  }

  /** Goes on with a round that the core has restored, even before the settings confirm its mode. */
  function pulih(masuk: unknown) {
    const catatan = keRekam(masuk);
    // A record of another round is ignored, so neither its lock nor its clock or wall gets into
    // this one.
    const cocok = catatan.ronde === S.ronde;
    kunci = cocok && adalahRekam(catatan.kunci) ? { mode: bacaMode(catatan.kunci.mode) } : null;
    const alasan = cocok && S.fase === 'hasil' ? catatan.alasan : '';
    st.alasan = alasan === 'zonaStart' || alasan === 'tembokFinis' ? alasan : '';
    const cara = kunci?.mode ?? 'keduanya';
    if (S.fase === 'main') {
      if (cocok) {
        st.zS = Math.max(0, bacaAngka(catatan.zS, 0));
        if (cara === 'timer') pasangBatasStart(true);
        if (cara === 'dinding' && adalahRekam(catatan.fw)) {
          const { hp, hpMax, jebol } = catatan.fw;
          const maks = bacaAngka(hpMax, S.hpMax);
          // The stored strength is clamped between 0 and its maximum, and the time of the last
          // press starts anew.
          st.fw = { hp: jepit(bacaAngka(hp, 0), 0, maks), hpMax: maks, jebol: jebol === true, tekanT: BELUM_DITEKAN };
        }
      }
      if (cara !== 'keduanya') tahanPulih = cara;
      else if (!S.jebol && S.hp <= 0) tahanPulih = true;
    }
    return { kunci, tahan: tahanPulih, alasan: st.alasan };
  }

  const lapis: CaraMenang = {
    // A getter, because kunci is replaced over time and a plain property would keep its first
    // value. The same goes for tahanPulih.
    get kunci() {
      return kunci;
    },
    get tahanPulih() {
      return tahanPulih;
    },
    st,
    aktifF: aktif,
    mode,
    modeAturan,
    kunciBaru,
    siapkan,
    mulaiRonde,
    sesuaikan,
    atur(aturan) {
      if (!adalahRekam(aturan)) return;
      st.aturan = { ...st.aturan, ...aturan };
      sesuaikan();
    },
    matikan() {
      // Leaves lock, clock and wall for another layer to pick up in lanjutkan; this has to come
      // before they are cleared below.
      if (kunci && S.fase === 'main') G.menangDitinggal = { ronde: S.ronde, kunci, zS: st.zS, fw: st.fw };
      kunci = null;
      st.zS = 0;
      st.fw = null;
      pasangBatasStart(false);
    },
    samakanTembok,
    langkah,
    hitung,
    pulih,
    lepasPulih() {
      tahanPulih = false;
    },
    zona,
    akhirDetik,
    tahanDetik,
    pasangBatasStart,
    tahanAkhir,
    tekanFinis,
  };

  G.__caraMenang ??= [];
  const semua = G.__caraMenang;
  semua.push(lapis);
  // Each new layer sets these hooks again, but all of them read the same list, so it does not
  // matter which layer came last. With no fitting layer nothing is held.
  G.tahanAkhir = (apa) => lapisBerlaku(semua)?.tahanAkhir(apa) ?? false;
  G.tekanFinis = (meter) => lapisBerlaku(semua)?.tekanFinis(meter);
  return lapis;
}
