// A clock that stands still until it is moved by hand. Hours pass in minutes, and every timer comes when it is due.

interface Timer {
  pada: number;
  /** ms between two calls, 0 for a single one. */
  ulang: number;
  jalankan(): void;
}

export interface JamTangan {
  readonly kini: number;
  /** Lets so many ms pass. Whatever else waits for its turn gets it between two timers. */
  maju(ms: number): Promise<void>;
  /** The same in one piece: nothing else runs meanwhile. */
  majuSekaligus(ms: number): void;
  pasang(timer: Timer): number;
  lepas(id: unknown): void;
  /** How many timers are set. */
  readonly banyak: number;
}

declare global {
  var jamTangan: JamTangan;
}

/**
 * Puts this clock in place of the real one. It runs in Node and as the first script of every frame of a page, whose
 * frames share the clock of the outermost: everything that it needs is therefore inside. It may also take over a
 * page that already runs.
 */
export function pasangJam(setelan: number | { mulai: number; bingkaiMs: number }): void {
  // By default the longest frame that a game takes whole.
  const { mulai, bingkaiMs } = typeof setelan === 'number' ? { mulai: setelan, bingkaiMs: 250 } : setelan;
  const g = globalThis as unknown as Record<string, unknown>;
  const { setImmediate: segera } = globalThis;

  function buatGiliran(): () => Promise<void> {
    if (segera) return () => new Promise((lanjut) => segera(lanjut));
    const { port1, port2 } = new MessageChannel();
    return () =>
      new Promise((lanjut) => {
        port1.onmessage = () => lanjut();
        port2.postMessage(0);
      });
  }

  function buat(): JamTangan {
    const semua = new Map<number, Timer>();
    const giliran = buatGiliran();
    let kini = mulai;
    let nomor = 0;

    function berikut(sampai: number) {
      let dapat = 0;
      let pada = sampai;
      for (const [id, timer] of semua) {
        if (timer.pada > pada || (timer.pada === pada && dapat)) continue;
        dapat = id;
        pada = timer.pada;
      }
      return dapat;
    }

    function jalankan(id: number) {
      const timer = semua.get(id) as Timer;
      kini = Math.max(kini, timer.pada);
      if (timer.ulang) timer.pada = kini + timer.ulang;
      else semua.delete(id);
      try {
        timer.jalankan();
      } catch (galat) {
        // As with a real timer, the others go on.
        queueMicrotask(() => {
          throw galat;
        });
      }
    }

    return {
      get kini() {
        return kini;
      },
      async maju(ms) {
        const sampai = kini + ms;
        for (let id = berikut(sampai); id; id = berikut(sampai)) {
          jalankan(id);
          await giliran();
        }
        kini = sampai;
        await giliran();
      },
      majuSekaligus(ms) {
        const sampai = kini + ms;
        for (let id = berikut(sampai); id; id = berikut(sampai)) jalankan(id);
        kini = sampai;
      },
      pasang(timer) {
        semua.set(++nomor, timer);
        return nomor;
      },
      lepas: (id) => void semua.delete(Number(id)),
      get banyak() {
        return semua.size;
      },
    };
  }

  const luar =
    typeof window === 'undefined' || window.top === window ? undefined : (window.top as unknown as typeof globalThis);
  const jam = luar?.jamTangan ?? buat();
  const awal = jam.kini - Math.ceil(performance.now());
  globalThis.jamTangan = jam;

  const { Date: Tanggal } = globalThis;
  Tanggal.now = () => Math.floor(jam.kini);
  g.Date = new Proxy(Tanggal, {
    construct: (asal, isi, baru) => Reflect.construct(asal, isi.length > 0 ? isi : [asal.now()], baru),
    apply: (asal) => new asal(asal.now()).toString(),
  });
  performance.now = () => jam.kini - awal;

  type Fungsi = (...isi: unknown[]) => void;
  const pasang =
    (berulang: boolean) =>
    (fungsi: Fungsi, ms: unknown = 0, ...isi: unknown[]) => {
      const tunda = Math.max(1, Number(ms) || 0);
      const ulang = berulang ? tunda : 0;
      const id = jam.pasang({ pada: jam.kini + tunda, ulang, jalankan: () => fungsi(...isi) });
      // Node's timers are objects, which can be told not to keep the process alive.
      return typeof window === 'undefined' ? Object.assign(Object(id), { unref: () => id }) : id;
    };
  g.setTimeout = pasang(false);
  g.setInterval = pasang(true);
  g.requestAnimationFrame = (fungsi: Fungsi) => {
    const pada = (Math.floor(jam.kini / bingkaiMs) + 1) * bingkaiMs;
    return jam.pasang({ pada, ulang: 0, jalankan: () => fungsi(performance.now()) });
  };
  g.requestIdleCallback = (fungsi: Fungsi) => {
    const santai = { didTimeout: false, timeRemaining: () => 10 };
    return jam.pasang({ pada: jam.kini + 1, ulang: 0, jalankan: () => fungsi(santai) });
  };
  for (const lepas of ['clearTimeout', 'clearInterval', 'cancelAnimationFrame', 'cancelIdleCallback']) {
    g[lepas] = (id: unknown) => jam.lepas(id);
  }
}
