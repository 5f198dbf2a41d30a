/*
 * Watches a page for script errors, rejected promises, scripts and links that fail to load, lost
 * WebGL contexts and stalled drawing. Every watch ends in lapor, which counts by kind and text and
 * decides whether kirim is called, under one limit shared by all. The stall check compares the
 * current time with that of the last frame and runs both from a timer and from the frame callback.
 */
import { keRekam } from '../../shared/bersih/saring';
import type { PesanGalat } from '../../shared/live/pesan';

const DILAPORKAN = [1, 10, 100];
const LAPORAN_MAKS = 40;
const MACET_MS = 3_000;
const LANCAR_MS = 500;

const detik = (ms: number) => Math.round(ms / 1000);

/** Installs the watches over the page; a page calls it once. A flood of errors costs the service few reports. */
export function pasangLaporGalat(kirim: (galat: PesanGalat) => void) {
  const hitungan = new Map<string, number>();
  let terkirim = 0;

  function lapor(jenis: string, pesan: string, info = '') {
    if (terkirim === LAPORAN_MAKS) return;
    // The place in info is not part of the key, so the same text from two places counts as one
    // error. Each new key sends a report, so the limit of 40 also bounds the map.
    const kunci = `${jenis}|${pesan}`;
    const n = (hitungan.get(kunci) ?? 0) + 1;
    hitungan.set(kunci, n);
    if (!DILAPORKAN.includes(n)) return;
    terkirim++;
    kirim({ t: 'tn_galat', jenis, pesan: (pesan || 'galat').slice(0, 300), info: info.slice(0, 600), n });
  }

  // In the capture phase, since the load errors of elements do not bubble.
  addEventListener('error', saatGalat, true);
  addEventListener('unhandledrejection', ({ reason }) => {
    const { message, stack } = reason instanceof Error ? reason : keRekam(reason);
    lapor('janji', String(message ?? reason), String(stack ?? ''));
  });

  function saatGalat(e: ErrorEvent) {
    const { target } = e;
    if (target instanceof HTMLScriptElement || target instanceof HTMLLinkElement) {
      const alamat = target instanceof HTMLLinkElement ? target.href : target.src;
      lapor('muat', `${target.tagName.toLowerCase()} gagal dimuat`, alamat);
    } else if (!(target instanceof Element)) {
      const tempat = `${e.filename ?? ''}:${e.lineno ?? 0}:${e.colno ?? 0}`;
      lapor('skrip', String(e.message ?? ''), `${tempat}\n${keRekam(e.error).stack ?? ''}`);
    }
  }

  // Canvases may be added later, hence the repeated search. The set prevents double listeners and
  // does not keep removed canvases in memory.
  const diawasi = new WeakSet<HTMLCanvasElement>();
  setInterval(() => {
    for (const kanvas of document.querySelectorAll('canvas')) {
      if (diawasi.has(kanvas)) continue;
      diawasi.add(kanvas);
      kanvas.addEventListener('webglcontextlost', () => lapor('grafis', 'konteks WebGL hilang'));
      kanvas.addEventListener('webglcontextrestored', () => lapor('grafis', 'konteks WebGL pulih'));
    }
  }, 3_000);

  let bingkaiTerakhir = performance.now();
  let macetSejak: number | null = null;
  function periksaMacet() {
    const kini = performance.now();
    const jeda = kini - bingkaiTerakhir;
    if (document.hidden) {
      // A hidden page gets no frames, so its time must not count as a stall.
      bingkaiTerakhir = kini;
    } else if (jeda > MACET_MS && macetSejak === null) {
      // The stall is measured from the last frame, not from its discovery. Gaps between 500 and
      // 3,000 ms change nothing, which keeps the state from flickering.
      macetSejak = bingkaiTerakhir;
      lapor('macet', 'game berhenti menggambar', `${detik(jeda)} dtk tanpa frame`);
    } else if (jeda < LANCAR_MS && macetSejak !== null) {
      lapor('macet', 'game jalan lagi', `macet ±${detik(kini - macetSejak)} dtk`);
      macetSejak = null;
    }
  }
  function catatBingkai() {
    // A page that was busy draws before its timers run: only here its stall can still be seen.
    periksaMacet();
    bingkaiTerakhir = performance.now();
    requestAnimationFrame(catatBingkai);
  }
  requestAnimationFrame(catatBingkai);
  setInterval(periksaMacet, 1_000);
  document.addEventListener('visibilitychange', () => {
    bingkaiTerakhir = performance.now();
  });
}
