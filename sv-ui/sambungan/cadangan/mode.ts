import { buatPelacakGift } from '../../../sv-game/shared/live/pelacak-gift';
import type { PesanGame } from '../../../sv-game/shared/live/pesan';
import { formatAngka } from '../../inti/dasar/angka';
import type { EventLive, StatusPembacaTt } from '../../inti/toko/keadaan';
import { buatCatatSekali, teksGalat } from './bantu';
import { buatJendelaCadangan, LONGGAR_MS } from './jendela';
import { buatPengurusMesin } from './mesin';
import { buatPenjalan, cekJenisCadangan } from './penjalan';
import { buatSaluranGame, cekSaluranGame, type Gerbang, type HasilPenanda } from './saluran';
import type { Gangguan, KebutuhanCadangan } from './tipe';

const PUTUS_MIN_MS = 10_000;
/** The game window is asked from a moment before that. */
const TANYA_MULAI_MS = 9000;
const GERBANG_SEGAR_MS = 3000;
const PEMBACA_SEGAR_MS = 30_000;

const ALASAN_SELESAI = {
  hello: 'tersambung lagi',
  server: 'jendela game tersambung ke server',
  akun: 'akun',
  sesi: 'live selesai',
  game: 'game',
  fitur: 'aplikasi',
  mesin: 'mesin game',
};

type AlasanSelesai = keyof typeof ALASAN_SELESAI;

const PESAN_MESIN = ['tn_aksi', 'tn_tim', 'tn_cmd'];

function jamMenit(waktu: number): string {
  const jam = new Date(waktu);
  return [jam.getHours(), jam.getMinutes()].map((angka) => String(angka).padStart(2, '0')).join('.');
}

/**
 * Keeps the show going while the service is out of reach: the desktop reader's events run in a local copy of the
 * game's engine, whose messages go straight to the game window. Each event runs here or at the service, never at both.
 */
export function buatModeCadangan(butuh: KebutuhanCadangan) {
  const catatSekali = buatCatatSekali(butuh.log);
  const pelacak = buatPelacakGift();
  const jendela = buatJendelaCadangan();
  const mesin = buatPengurusMesin(butuh, catatSekali, terimaPesanMesin);
  const saluran = buatSaluranGame({ sv: butuh.sv, catatSekali, saatJawab });
  const jalankan = buatPenjalan({
    ...butuh,
    pelacak,
    catatSekali,
    mesin: () => mesin.konteks,
    gangguan: () => gangguan!,
  });

  let aktif = false;
  /** When the control socket went down; 0 while it is up. */
  let putusSejak = 0;
  let gangguan: Gangguan | null = null;
  let gerbang: Gerbang | '' = '';
  let gerbangPada = 0;
  let pembacaPada = 0;
  let pembacaTersambung = false;
  let dijalankan = new WeakSet<EventLive>();
  /** Events that came while the game window was connected: the service has them, or will. */
  let dilihatServer = new WeakSet<EventLive>();
  let penanda: Promise<HasilPenanda> = Promise.resolve('tanpa');
  let statusTerakhir = 'null';

  function terbitkan() {
    const { mulai, gift, aksi } = gangguan ?? { mulai: 0, gift: 0, aksi: 0 };
    const ada = gerbang === 'tanpa' ? 'tanpa' : 'ada';
    const status = aktif ? { aktif: true as const, putusSejak, mulai, gift, aksi, jendela: ada as typeof ada } : null;
    const teks = JSON.stringify(status);
    if (teks === statusTerakhir) return;
    statusTerakhir = teks;
    butuh.ubah(status);
  }

  /** Why the mode cannot run now, "" when it can. */
  function alasan(kini = Date.now()): AlasanSelesai | 'agen' | '' {
    const sesi = butuh.sesi();
    if (!butuh.akun()?.boleh) return 'akun';
    if (!sesi) return 'sesi';
    if (!butuh.gameWeb(sesi.game)) return 'game';
    if (!cekSaluranGame(butuh.sv())) return 'fitur';
    if (mesin.konteks?.sesi !== sesi.id || mesin.konteks.game !== sesi.game) return 'mesin';
    return pembacaTersambung || kini - pembacaPada <= PEMBACA_SEGAR_MS ? '' : 'agen';
  }

  // ---------------------------------------------------------------- start and end

  function cobaMulai(kini: number) {
    if (aktif || butuh.wsOn() || !putusSejak || kini - putusSejak < PUTUS_MIN_MS) return;
    const gerbangBoleh = gerbang === 'lokal' || gerbang === 'tanpa';
    if (!gerbangBoleh || kini - gerbangPada > GERBANG_SEGAR_MS || alasan(kini)) return;
    if (gangguan?.putusSejak !== putusSejak) gangguan = { mulai: kini, putusSejak, gift: 0, aksi: 0 };
    aktif = true;
    const sejak = jamMenit(putusSejak);
    butuh.log(
      `Mode cadangan aktif: server Sorvani tidak terjangkau sejak ${sejak}. Gift dibaca dari PC ini dan efeknya dijalankan di sini.`,
    );
    jendela.buka(kini);
    ambilAlih(kini);
    terbitkan();
  }

  /** Runs what the reader delivered since the loss and the service never got. */
  function ambilAlih(kini: number) {
    const tertunda = butuh.ambilTertunda(
      (e) => (cekJenisCadangan(e) || e.t === 'viewers') && !dilihatServer.has(e) && !dijalankan.has(e),
    );
    const pada = pelacak.batal(tertunda);
    for (const e of tertunda) jalankanSini(e, pada.get(e) ?? kini);
    if (tertunda.length) {
      const banyak = formatAngka(tertunda.length);
      butuh.log(`Mode cadangan: ${banyak} event live yang belum diterima server dijalankan dari PC ini`);
    }
  }

  function akhiri(sebab: AlasanSelesai) {
    if (!aktif) return;
    aktif = false;
    jendela.tutup(Date.now());
    saluran.kosongkan();
    if (gangguan) {
      const hasil = `${formatAngka(gangguan.gift)} gift dijalankan dari PC ini · ${formatAngka(gangguan.aksi)} aksi game`;
      butuh.log(`Mode cadangan selesai (${ALASAN_SELESAI[sebab]}): ${hasil}`);
    }
    terbitkan();
  }

  function gantiSesi(id: string) {
    akhiri('sesi');
    pelacak.lupakan();
    gangguan = null;
    saluran.kosongkan();
    jendela.gantiSesi(id, Date.now());
  }

  /** The service is back. */
  function tersambung(kini: number) {
    akhiri('hello');
    mesin.cocokkanTim(kini);
    putusSejak = 0;
    gangguan = null;
    gerbang = '';
    terbitkan();
  }

  function ikutiSesi() {
    const id = butuh.sesi()?.id ?? '';
    if (id !== jendela.sesi) gantiSesi(id);
  }

  function siapkan() {
    ikutiSesi();
    const sesi = butuh.sesi();
    const { konteks } = mesin;
    if (konteks && (konteks.sesi !== sesi?.id || konteks.game !== sesi.game)) {
      akhiri('mesin');
      mesin.lepas();
    }
    mesin.siapkan();
  }

  // ---------------------------------------------------------------- the game window

  function saatJawab(baru: Gerbang, aksi: number) {
    const kini = Date.now();
    gerbang = baru;
    gerbangPada = kini;
    if (gangguan) gangguan.aksi += aksi;
    if (baru === 'server') akhiri('server');
    cobaMulai(kini);
    terbitkan();
  }

  function terimaPesanMesin(pesan: PesanGame) {
    if (!aktif || !PESAN_MESIN.includes(pesan.t)) return;
    if (pesan.t === 'tn_tim' && !mesin.timSegar(putusSejak || Date.now())) {
      catatSekali(
        `tim:${jendela.sesi}`,
        'Mode cadangan: daftar tim di PC ini belum sama dengan server (aplikasi dibuka di tengah live), widget Tim di jendela game tidak diubah',
      );
      return;
    }
    saluran.kirim(pesan);
  }

  const bolehTanya = (kini: number) => putusSejak > 0 && kini - putusSejak >= TANYA_MULAI_MS && !alasan(kini);

  // ---------------------------------------------------------------- events

  function jalankanSini(e: EventLive, at: number) {
    dijalankan.add(e);
    try {
      jalankan(e, at);
    } catch (galat) {
      catatSekali('event', `Mode cadangan: event tidak bisa dijalankan di PC ini (${teksGalat(galat)})`);
    }
  }

  /** Registers an event that goes to the service, in a way that a later start can take back. */
  function catatLewat(e: EventLive, kini: number) {
    if (e.t !== 'gift') pelacak.baru(e, kini, true);
    else if (e.user?.id) pelacak.gift(e, kini, true);
    if (putusSejak && gerbang === 'server') dilihatServer.add(e);
  }

  return {
    get aktif() {
      return aktif;
    },
    get mesin() {
      return mesin.konteks?.engine ?? null;
    },
    keadaan: () => ({
      aktif,
      gerbang,
      putusSejak,
      gangguan,
      antre: saluran.antre,
      mesin: mesin.konteks !== null,
      timCocok: mesin.timSegar(putusSejak || Date.now()),
      jendela: jendela.banyak,
      jurnalBaru: jendela.jurnalBaru,
      pelacak: pelacak.ukuran(),
    }),

    siapkan,

    /** Every second. */
    detak(kini: number): void {
      siapkan();
      pelacak.pangkas(kini);
      mesin.segarkan();
      if (butuh.wsOn()) {
        tersambung(kini);
        return;
      }
      putusSejak ||= kini;
      const sebab = aktif && alasan(kini);
      if (sebab && sebab !== 'agen') akhiri(sebab);
      else if (aktif) jendela.maju(kini);
      else cobaMulai(kini);
      terbitkan();
    },

    /** Every 100 ms: the engine's time, and what waits for the game window. */
    pompa(kini: number): void {
      try {
        mesin.tick(kini);
      } catch (galat) {
        catatSekali('tick', `Mode cadangan: mesin game terhenti (${teksGalat(galat)})`);
      }
      saluran.pompa(kini, () => bolehTanya(kini)).catch(() => {});
    },

    /** Takes the desktop reader's events; gives those that still go to the service. */
    agen(events: EventLive[]): EventLive[] {
      const kini = Date.now();
      if (events.length) pembacaPada = kini;
      if (!butuh.akun()?.boleh || !butuh.sesi()) return events;
      ikutiSesi();
      for (const e of events) {
        if (aktif) jalankanSini(e, kini);
        else catatLewat(e, kini);
      }
      return aktif ? [] : events;
    },

    sudahDijalankan: (e: EventLive): boolean => dijalankan.has(e),

    statusAgen({ connected }: StatusPembacaTt): void {
      pembacaTersambung = connected === true;
    },

    /** The service greets again: the game window learns until when this PC ran the game. */
    hello(): Promise<void> {
      const kini = Date.now();
      ikutiSesi();
      tersambung(kini);
      mesin.muatUlangSetelan();
      if (jendela.jurnalBaru) penanda = saluran.kirimPenanda(jendela.selesai || kini, butuh.jendelaGame);
      return Promise.resolve();
    },

    /** Until when the relay must hold its events back, null when it need not. */
    tahanTt(): { sampai: number; penanda: Promise<HasilPenanda> } | null {
      if (!jendela.jurnalBaru) return null;
      // A little more than the margin within which the service's events are skipped.
      return { sampai: jendela.selesai ? jendela.selesai + LONGGAR_MS + 250 : 0, penanda };
    },

    /** This PC ran the event that the service delivers now. */
    lewatiEv: (e: EventLive, pada: number): boolean => cekJenisCadangan(e) && jendela.mencakup(pada),

    /** Plays the service's events along, so that the local engine can go on from there. */
    bayangan(e: EventLive): void {
      const engine = mesin.konteks?.engine;
      if (aktif || !engine || !e.user) return;
      try {
        if (e.t !== 'gift') {
          if (cekJenisCadangan(e)) engine.liveEvent(e);
          return;
        }
        const { t, user, gift, giftId, img, run, streakId, unit, status } = e;
        if (status !== 'charged' || !Number.isInteger(run) || !(run! > 0) || !(unit! > 0)) return;
        engine.gift({ t, user, gift, giftId, img, repeat: run, streakId }, unit!);
      } catch {}
    },

    /** Sign-out. */
    lupakan(): void {
      aktif = false;
      mesin.lupakan();
      pelacak.lupakan();
      saluran.kosongkan();
      jendela.gantiSesi('', Date.now());
      gangguan = null;
      putusSejak = 0;
      gerbang = '';
      gerbangPada = pembacaPada = 0;
      pembacaTersambung = false;
      penanda = Promise.resolve('tanpa');
      dijalankan = new WeakSet();
      dilihatServer = new WeakSet();
      terbitkan();
    },
  };
}
