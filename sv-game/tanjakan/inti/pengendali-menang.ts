import { masihSegar, pilihPenyimpanan, UMUR_MAKS_HP } from '../../runtime/keadaan';
import { bacaRekam, tulisTeks } from '../../runtime/penyimpanan';
import { adalahRekam } from '../../shared/bersih/saring';
import { KENDARAAN_TINGKAT, kendaraanDariAksi } from '../../shared/tanjakan/kendaraan';
import { AKSI_TANJAKAN } from '../../shared/tanjakan/tabel';
import type { IntiTanjakan } from '../tipe';
import { buatCaraMenang } from './aturan-menang';
import type { CatatanMenang, OpsiPengendaliMenang, PengendaliMenang } from './tipe-menang';

/** Where the views keep their records. */
const KUNCI_TAMPILAN = ['tn3d-baru-menang', 'tn25-poles-menang', 'tn25-klasik-menang', 'tn2d-menang'];

const bulat2 = (n: number) => Math.round(n * 100) / 100;

/** The tiered vehicle that plays an incoming action, or null to keep the action. */
export function keKendaraanTingkat(kind: string, koin = 0, aksi?: unknown): { kind: string; koin: number } | null {
  const id = kendaraanDariAksi(aksi ?? { kind, koin });
  if (!id || !AKSI_TANJAKAN[id] || !KENDARAAN_TINGKAT[id]) return null;
  return { kind: id, koin: koin > 0 ? koin : KENDARAAN_TINGKAT[id].koin };
}

/** Runs the win modes of the new game version: follows the settings and brings a round through a reload. */
export function buatPengendaliMenang(
  inti: Pick<IntiTanjakan, 'G' | 'S' | 'akhiri'>,
  opsi: OpsiPengendaliMenang = {},
): PengendaliMenang {
  const { G, S } = inti;
  const { kunciSesi = 'tn-baru-menang', syarat = ({ versi }) => versi === 'poles' } = opsi;
  // Where the round's snapshot is, which is worth little without its mode.
  const penyimpanan = pilihPenyimpanan();
  // A restored round reports its start before it asks for the record, which by then is overwritten with an empty one.
  const catatanAwal = bacaCatatan();
  let sudahMenulis = false;

  const st: PengendaliMenang['st'] = { on: false, aturan: null, zS: 0, detikS: 0, fw: null, alasan: '' };
  const hit = { angka: 0, pulsa: 0, tok: 0 };
  const { geserBatas, sesudahSiap } = opsi;
  const cm = buatCaraMenang(inti, st, { aktif: () => st.on, simpan, geserBatas, sesudahSiap });

  /**
   * The latest one: a change of view brings the round into a page whose own is missing or old. In the phone app it lies
   * beside those of earlier lives, whose rounds had the same numbers.
   */
  function bacaCatatan() {
    const kini = Date.now();
    return [kunciSesi, ...KUNCI_TAMPILAN]
      .map((kunci) => bacaRekam(penyimpanan, kunci))
      .filter((catatan) => catatan?.kunci && masihSegar(Number(catatan.at), kini, UMUR_MAKS_HP))
      .reduce((a, b) => (a && Number(a.at) >= Number(b?.at) ? a : b), null);
  }

  function simpan() {
    const { alasan, zS, fw } = st;
    const catatan: CatatanMenang = {
      at: Date.now(),
      ronde: S.ronde,
      // A layer that is off has no say in it, once the rules have told so.
      kunci: st.on || cm.tahanPulih !== false ? cm.kunci : null,
      alasan,
      zS,
      fw: fw && { hp: fw.hp, hpMax: fw.hpMax, jebol: fw.jebol },
    };
    sudahMenulis = true;
    tulisTeks(penyimpanan, kunciSesi, JSON.stringify(catatan));
  }

  /** Hit points that the streamer typed. */
  function pasangHpManual() {
    const maks = Number(st.aturan?.hpManual);
    if (!st.on || !(maks > 0) || S.jebol || S.hpMax === maks) return;
    S.hp = S.hpMax > 0 ? (S.hp / S.hpMax) * maks : maks;
    S.hpMax = maks;
    cm.samakanTembok();
  }

  function ganti(on: boolean) {
    if (!on) {
      // The core would break a wall at 0 as soon as nothing holds it any more.
      if (S.fase === 'main' && S.hp <= 0 && !S.jebol && S.hpMax > 0) S.hp = S.hpMax * 0.1;
      st.on = false;
      cm.matikan();
      hit.angka = 0;
    }
    st.on = G.perangSisa = G.hitungSendiri = on;
    opsi.saatGanti?.(on);
  }

  return {
    st,
    cm,
    hit,
    get on() {
      return st.on;
    },
    get alasan() {
      return st.alasan;
    },
    atur(aturan) {
      if (!adalahRekam(aturan)) return;
      st.aturan = { ...st.aturan, ...aturan };
      if ('versi' in aturan) cm.lepasPulih();
      const menentukan = 'versi' in aturan || 'versiPilih' in aturan || 'tampilan' in aturan;
      const on = menentukan ? syarat(st.aturan) : st.on;
      if (on !== st.on) ganti(on);
      // The restored mode is the other layer's: kept here, it would rule a later round without its walls.
      else if (!on && 'versi' in aturan) cm.matikan();
      cm.sesuaikan();
      pasangHpManual();
      simpan();
    },
    ubahAksi: (kind, koin, aksi) => (st.on ? keKendaraanTingkat(kind, koin, aksi) : null),
    ronde() {
      st.alasan = '';
      cm.mulaiRonde();
      pasangHpManual();
      simpan();
    },
    langkah: cm.langkah,
    hitung: cm.hitung,
    perbaruiHitung(dt) {
      hit.pulsa = Math.max(0, hit.pulsa - 2.2 * dt);
      const sisa = dt > 0 ? (cm.hitung()?.sisa ?? 0) : 0;
      const angka = sisa > 0 ? Math.max(1, Math.ceil(sisa)) : 0;
      if (angka === hit.angka) return;
      hit.angka = angka;
      if (angka === 0) return;
      hit.pulsa = 1;
      opsi.bunyiHitung?.(angka, angka <= cm.akhirDetik(), hit.tok % 2 === 0 ? 0 : 1);
      hit.tok++;
    },
    pulih() {
      cm.pulih(sudahMenulis ? catatanAwal : bacaCatatan());
      // The page may be loaded once more before the rules come.
      simpan();
    },
    keadaan: () => ({
      on: st.on,
      menang: cm.mode(),
      menangAturan: st.on ? cm.modeAturan() : 'keduanya',
      alasan: st.alasan,
      zonaStart: { detik: bulat2(st.zS), panjang: cm.zona(), batas: G.batasStart },
      tembokFinis: st.fw && { hp: bulat2(st.fw.hp), hpMax: st.fw.hpMax, jebol: st.fw.jebol },
      hitung: cm.hitung(),
      perang: G.perangSisa === true,
    }),
  };
}
