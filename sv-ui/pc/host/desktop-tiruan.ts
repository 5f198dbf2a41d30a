import { kodekanWav } from '../../aksi/suara/wav';
import type { HostDesktop, StatusIzin } from '../../host/desktop';

/** One call that the stand-in got. */
export interface PanggilanHost {
  /** Part and operation: "hp.tap". */
  apa: string;
  isi: unknown[];
  /** ms, by the page's clock. */
  at: number;
}

/** Answers by part and operation. One that throws is a failure of the host: `new Error('hp_tidak_tersambung')`. */
export type JawabanTiruan = Readonly<Record<string, (...isi: never[]) => unknown>>;

const LAJU = 24_000;

/** Something to hear for a text: a hum with a beat for every letter, lower for men. */
function dengungTeks(teks: string, suara = ''): Uint8Array<ArrayBuffer> {
  const nada = /Ardi|Osman|Dimas|Jajang|Guy|Andrew|Keita|InJoon|Hamed/.test(suara) ? 120 : 210;
  const detik = Math.max(0.1, teks.length * 0.07);
  const sampel = Float32Array.from({ length: Math.round(detik * LAJU) }, (_, i) => {
    const t = i / LAJU;
    return 0.5 * Math.sin(2 * Math.PI * nada * t) * Math.abs(Math.sin((Math.PI * t) / 0.07));
  });
  return kodekanWav(sampel, LAJU);
}

const IZIN_KOSONG: StatusIzin = { aksi: [], mentah: [], migrasi: true, jendela: [], hp: [] };

/**
 * A stand-in for the desktop app, for tests and for running the action engine in a browser: it does nothing, answers
 * like a PC with one phone, and writes down every call. Use it as `globalThis.sv`.
 */
export function buatDesktopTiruan(jawaban: JawabanTiruan = {}): { sv: HostDesktop; panggilan: PanggilanHost[] } {
  const panggilan: PanggilanHost[] = [];

  function operasi<T = void>(apa: string, bawaan?: (...isi: string[]) => T) {
    return async (...isi: unknown[]): Promise<T> => {
      panggilan.push({ apa, isi, at: performance.now() });
      const jawab = (jawaban[apa] ?? bawaan) as ((...isi: unknown[]) => T) | undefined;
      return jawab?.(...isi) as T;
    };
  }
  const ok = () => ({ ok: true });
  const ucapkan = (teks: string, suara: string) => [dengungTeks(teks, suara)];

  const sv: HostDesktop = {
    isDesktop: true,
    fitur: [],
    tts: { edge: operasi('tts.edge', ucapkan), google: operasi('tts.google', ucapkan) },
    files: {
      read: operasi('files.read', (path) => dengungTeks(path)),
      pickSounds: operasi('files.pickSounds', () => [{ path: 'D:\\Musik\\dengung.wav', name: 'dengung.wav' }]),
    },
    izin: {
      status: operasi('izin.status', () => IZIN_KOSONG),
      catatAksi: operasi('izin.catatAksi'),
      migrasi: operasi('izin.migrasi', ok),
      setujuiAksi: operasi('izin.setujuiAksi', ok),
      mintaHp: operasi('izin.mintaHp', ok),
      mintaJendela: operasi('izin.mintaJendela', ok),
    },
    hp: {
      status: operasi('hp.status', () => ({ devices: [{ serial: 'tiruan', state: 'device' }], active: 'tiruan' })),
      tap: operasi('hp.tap'),
      swipe: operasi('hp.swipe'),
      nav: operasi('hp.nav'),
      lock: operasi('hp.lock'),
      foreground: operasi('hp.foreground', () => 'com.mobile.legends'),
      openApp: operasi('hp.openApp'),
      forceStop: operasi('hp.forceStop'),
      key: operasi('hp.key'),
      kombi: operasi('hp.kombi'),
      ketik: operasi('hp.ketik'),
      seret: operasi('hp.seret'),
      gulir: operasi('hp.gulir'),
      jari: operasi('hp.jari'),
      jariBatal: operasi('hp.jariBatal'),
      screenshot: operasi('hp.screenshot'),
      reboot: operasi('hp.reboot'),
      getar: operasi('hp.getar'),
      notif: operasi('hp.notif'),
      panel: operasi('hp.panel'),
      layar: operasi('hp.layar'),
      sabotase: operasi('hp.sabotase'),
      pulihkan: operasi('hp.pulihkan'),
    },
    pc: { keys: operasi('pc.keys'), click: operasi('pc.click'), focus: operasi('pc.focus') },
  };
  return { sv, panggilan };
}
