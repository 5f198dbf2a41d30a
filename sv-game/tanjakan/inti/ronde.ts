/*
 * Runs the course of a round: it lays the track, resets the shared state, closes the round with a
 * result and carries unfinished pushes into the next one. Its functions share G and S, so their
 * order matters: mulai raises the round number before pasangLintasan reads it, and pasangLintasan
 * sets G.FISIK before the wall is scaled by it. ganti gathers what must survive, calls mulai and
 * puts the pushes back through masukkanBawaan. A restore also goes through mulai and then lays the
 * stored values over the fresh ones.
 */
import { coba } from '../../runtime/coba';
import { skalaArenaTanjakan } from '../../shared/tanjakan/meter';
import { DASAR_TANJAKAN, FINISH_GAYA, JENIS_LIKE, TEMA_ARENA } from '../../shared/tanjakan/tabel';
import type {
  AduKuat,
  AlasanMenang,
  AntrePendorong,
  BawaanRonde,
  DataHasil,
  Dorongan,
  EfekInti,
  GayaFinish,
  HasilRonde,
  KaitTampilan,
  MvpTim,
  PapanPendorong,
  RuangInti,
  SlotPendorong,
} from '../tipe';
import { buatDorongan } from './dorong';
import { buatLintasan } from './lintasan';
import { buatMobilAwal } from './mobil';
import type { PenghitungWin } from './win';

/** What the round's course needs of the core's other parts. */
export interface BagianInti {
  G: RuangInti;
  L: KaitTampilan;
  antre: AntrePendorong;
  adu: AduKuat;
  papan: PapanPendorong;
  effects: EfekInti;
  win: PenghitungWin;
}

export interface AlurRonde {
  gayaFinish(): GayaFinish;
  /** World metres a display metre, by the rules and the given arena length. */
  hitungSkala(panjang: number): number;
  pasangLintasan(): void;
  /** Starts the next round. */
  mulai(): void;
  akhiri(hasil: Exclude<HasilRonde, ''>, alasan?: AlasanMenang): void;
  /** Clears the scene and starts the next round with the unfinished pushes. */
  ganti(): void;
  masukkanBawaan(tahan: boolean): void;
  /** The last whole second of the countdown that was announced, -1 before any. */
  detikHitung: number;
}

/** Pushes that slots point to by index, as the pushers queue takes them back. */
export const slotBerisi = (slot: readonly SlotPendorong[], pushes: readonly Dorongan[]): SlotPendorong<Dorongan>[] =>
  slot.map((s) => ({ ...s, p: s.p.map((i) => pushes[i]).filter((p) => p !== undefined) }));

export const temaRonde = (ronde: number) => TEMA_ARENA[Math.max(0, ronde - 1) % TEMA_ARENA.length];
/**
 * Both arguments follow from the round number and the length alone, so restoring round 3 calls
 * buatLintasan with 24 and the stored length again.
 */
export const lintasanRonde = (ronde: number, panjang: number) => buatLintasan(ronde * 7 + 3, panjang);

export function buatAlurRonde({ G, L, antre, adu, papan, effects, win }: BagianInti): AlurRonde {
  const { S } = G;

  function gayaFinish() {
    const pilihan = FINISH_GAYA.find((gaya) => gaya === S.aturan.finish);
    // A rule that names no style in the list lets the style change with the round number.
    return pilihan ?? FINISH_GAYA[Math.max(0, S.ronde - 1) % FINISH_GAYA.length];
  }

  const hitungSkala = (panjang: number) => skalaArenaTanjakan({ meterKoin: S.aturan.meterKoin, panjangArena: panjang });

  function pasangLintasan() {
    const { panjangArena } = S.aturan;
    const tema = temaRonde(S.ronde);
    const track = lintasanRonde(S.ronde, panjangArena);
    G.FISIK = hitungSkala(panjangArena);
    G.track = track;
    G.car = buatMobilAwal(track);
    G.tema = tema;
    G.jeriken = [];
    // The spacing follows the arena length: with 1000 they stand at 300, 475, 650 and so on,
    // ending more than 100 before the finish. A snapshot stores just the indices of those taken,
    // so another start or step would mark the wrong ones on restore.
    for (let x = 300; x < track.finish - 100; x += panjangArena * 0.175) G.jeriken.push({ x, ambil: false });
    L.pasangLintasan?.({ track, tema, gaya: gayaFinish(), jeriken: G.jeriken });
  }

  function mulai() {
    S.ronde++;
    pasangLintasan();
    const tema = temaRonde(S.ronde);
    S.fase = 'siap';
    S.hasil = '';
    S.bensin = DASAR_TANJAKAN.bensin;
    S.hp = S.hpMax = S.aturan.hpTembok * G.FISIK;
    S.jebol = false;
    S.pushes = [];
    S.faseT = S.finishT = S.nitroS = S.kejutS = S.vGeser = S.lumpurS = S.perisaiS = S.jarakMaks = 0;
    S.tangki = { maju: { v: 0, akhir: 0, isi: 0 }, mundur: { v: 0, akhir: 0, isi: 0 } };
    S.dataHasil = null;
    adu.reset();
    L.ronde?.({ ronde: S.ronde, tema });
    coba(() => G.hud.ronde?.(S.ronde, tema.nama));
    papan.resetRonde();
    alur.detikHitung = -1;
    // An empty sender map: these gifts were credited when they came.
    for (const { kind, n, names, siapa, koin } of S.simpan.splice(0)) {
      // splice has emptied S.simpan before the first trigger runs, so these gifts are not replayed
      // in a later round.
      effects.trigger(kind, n, names, '', {}, siapa ?? null, false, koin);
    }
  }

  const dunia = (m: number) => Math.round(m * G.FISIK);
  const keMeterDunia = (mvp: MvpTim | null): MvpTim | null =>
    mvp && { ...mvp, m: dunia(mvp.m), lain: mvp.lain.map((b) => ({ ...b, m: dunia(b.m) })) };
  const ringkas = (mvp: MvpTim | null) => mvp && { nama: mvp.nama, m: mvp.m };

  function akhiri(hasil: Exclude<HasilRonde, ''>, alasan: AlasanMenang = '') {
    // A second call during the result phase changes nothing, so win counts the round once.
    if (S.fase === 'hasil') return;
    S.fase = 'hasil';
    S.faseT = 0;
    S.hasil = hasil;
    win.catatHasil(hasil === 'menang' ? 1 : -1);
    const mvp = papan.mvp();
    const maju = keMeterDunia(mvp.maju);
    const mundur = keMeterDunia(mvp.mundur);
    const tJ = dunia(mvp.tJ);
    const tM = dunia(mvp.tM);
    const { maju: aduJ, mundur: aduM } = adu.st.menangRonde;
    const { ronde } = S;
    const berikut = { ronde: ronde + 1, tema: temaRonde(ronde + 1).nama };
    S.dataHasil = { ronde, tJ, tM, aduJ, aduM, maju, mundur, berikut, jeda: S.aturan.jedaHasil, alasan };
    // A result that cannot be shown counts all the same.
    coba(() => {
      // Where the time at the start ran out, the wall still stands.
      G.suara?.bunyi(hasil === 'menang' ? 'menang' : alasan === 'zonaStart' ? 'kalah' : 'jebol');
      L.hasil?.(hasil, S.dataHasil as DataHasil);
      G.hud.hasil?.(hasil, S.win, S.dataHasil);
    });
    G.onHasil?.({
      ...{ hasil, ronde, win: S.win, mvp: { maju: ringkas(maju), mundur: ringkas(mundur), tJ, tM } },
      ...(alasan && { alasan }),
    });
  }

  /** The pushes that a new round takes over. */
  function ambilBawaan(): BawaanRonde | null {
    const sisa = S.pushes.filter((p) => Math.abs(p.m) > 0.001);
    // With no push left, a carry-over that still waits in S.bawa is passed on, except in 'main',
    // where nothing goes over.
    if (sisa.length === 0) return S.fase === 'main' ? null : S.bawa;
    // The slot indices count within sisa, so the copies must keep its order.
    return { pushes: sisa.map(buatDorongan), slot: antre.potretSlot(sisa) };
  }

  function masukkanBawaan(tahan: boolean) {
    const { bawa } = S;
    S.bawa = null;
    if (!bawa?.pushes.length) return;
    // slotBerisi looks the indices up in this array and not in S.pushes, which may already hold
    // other pushes. The slots handed to antre point to the same objects that S.pushes now holds.
    const pushes = bawa.pushes.map(buatDorongan);
    for (const p of pushes) p.tahan = tahan;
    S.pushes.push(...pushes);
    antre.pulihkanSlot(slotBerisi(bawa.slot, pushes));
    const meter = { maju: 0, mundur: 0 };
    // The sign of m picks the side, and the division turns world metres back into display metres:
    // m = -50 at FISIK 2 adds 25 to mundur.
    for (const { m } of pushes) meter[m > 0 ? 'maju' : 'mundur'] += Math.abs(m) / G.FISIK;
    L.lanjut?.(meter);
  }

  const alur: AlurRonde = {
    gayaFinish,
    hitungSkala,
    pasangLintasan,
    mulai,
    akhiri,
    ganti() {
      const bawa = ambilBawaan();
      // Pushes and scale are read before mulai, which empties S.pushes and sets a new G.FISIK.
      // Going from 2 to 3, an m of 100 becomes 150 and still shows as 50 metres; kinds in
      // JENIS_LIKE keep their m.
      const skala = G.FISIK;
      S.simpan.push(...effects.bersihkan());
      coba(() => G.hud.hasil?.('', S.win));
      mulai();
      // A new arena may have another metre.
      for (const p of bawa?.pushes ?? []) if (!JENIS_LIKE.has(p.kind)) p.m *= G.FISIK / skala;
      S.bawa = bawa;
      masukkanBawaan(true);
    },
    masukkanBawaan,
    detikHitung: -1,
  };
  return alur;
}
