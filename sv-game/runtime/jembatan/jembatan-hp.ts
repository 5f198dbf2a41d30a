/*
 * Sets up the one bridge through which the parent page steers the game of this page and hears back
 * from it. Window messages pass a filter first: switches are carried out here, unwanted messages
 * stop, and the rest go on to the game's own listeners. Comments and ribbon messages come in
 * through `pesan` instead, and wait in a queue until their displays have loaded. The game may
 * register its controls before or after the ready message; in the second case that message is sent
 * again with more features.
 */
import { adalahRekam, type Rekam } from '../../shared/bersih/saring';
import type { LetakKomentar } from '../../shared/letak-komentar';
import type { PesanGameMasuk } from '../../shared/live/pesan';
import { coba, laporkan } from '../coba';
import { pilihDari } from '../keadaan/jepit';
import { bacaToken, tokenDariHash } from '../tiket';
import { bacaPesanInduk, cariAsalUi, kirimKeInduk } from './induk';
import { type JembatanHp, jembatanAktif, type KontrolGame, TINGKAT_KUALITAS } from './jembatan-aktif';
import { buatPengaturKualitas, type Mutu } from './pengatur-kualitas';
import type { PitaTunda } from './pita-tunda';
import type { StripKomentar } from './strip-komentar';

const FPS_MAKS = 240;
const MAKS_PESAN_TERTAHAN = 60;
const KODE_BERHENTI = 4001;
const PESAN_KENDALI = ['tampak', 'kualitas', 'suara', 'komentar'];
/** With a ticket the service alone brings actions and rules. */
const PESAN_DATA = ['gift', 'atur', 'set'];

/**
 * Rounds and caps the rate: 300 becomes 240, and 0 stays 0 for no cap. A text such as "abc" gives
 * NaN, which fails `fps >= 0` and so falls back to `bawaan`, as -5 does.
 */
function bersihkanFps(nilai: unknown, bawaan: number): number {
  // Number(null) and Number('') are 0, which would lift the cap, so an absent value has to be
  // caught before the conversion.
  if (nilai === null || nilai === undefined || nilai === '') return bawaan;
  const fps = Math.round(Number(nilai));
  return fps >= 0 ? Math.min(FPS_MAKS, fps) : bawaan;
}

/** Waits for the loaded page's first drawn frames, but not for ever: a hidden frame draws none. */
function setelahTergambar(fungsi: () => void) {
  let sudah = false;
  function sekali() {
    if (sudah) return;
    sudah = true;
    fungsi();
  }
  function tunggu() {
    // The second callback runs one frame after the first, when the page has had a chance to be
    // drawn. Whichever comes first, this or the timer, calls `fungsi`; `sudah` stops the other.
    requestAnimationFrame(() => requestAnimationFrame(sekali));
    setTimeout(sekali, 1_000);
  }
  if (document.readyState === 'complete') tunggu();
  else addEventListener('load', tunggu, { once: true });
}

/** Creates the bridge between the phone app's live page and the game of this page, with the comments at `letak`. */
export function pasangJembatanHp(query: URLSearchParams, letak?: LetakKomentar): JembatanHp {
  // A second call gets the existing bridge, so no listener is added twice; its `query` and `letak`
  // are then ignored.
  const ada = jembatanAktif();
  if (ada) return ada;

  const game = query.get('game') || 'tanjakan';
  const asalUi = cariAsalUi();
  const pelanggan = new Set<(kejadian: string, data?: unknown) => void>();
  let kontrol: KontrolGame | null = null;
  let siapTerkirim = false;
  let lapis: { strip: StripKomentar; pita: PitaTunda } | null = null;
  const tertahan: Rekam[] = [];

  const terlihat = () => !document.hidden && jembatan.tampak;

  function kirimSiap() {
    // Set before sending, so that `pasang` knows from here on that a change of controls needs
    // another ready message.
    siapTerkirim = true;
    const fitur = ['tampak', 'komentar', ...(kontrol ? ['kualitas', 'suara'] : [])];
    jembatan.kirimUi({ sv: 'siap', game, fitur });
  }

  function terapkan({ kualitas, batasFps }: Mutu) {
    jembatan.kualitas = kualitas;
    jembatan.batasFps = batasFps;
    coba(() => kontrol?.setKualitas?.(kualitas));
  }

  // Takes functions instead of values: `jembatan` is only declared further down, and `kontrol`
  // changes later.
  const pengatur = buatPengaturKualitas({
    mutu: () => jembatan,
    fps: () => kontrol?.fps?.(),
    terlihat,
    turunkan(mutu) {
      terapkan(mutu);
      jembatan.kirimUi({ sv: 'kualitas', k: mutu.kualitas, fps: mutu.batasFps, sebab: 'otomatis' });
    },
  });

  function tangani({ sv, on, k, fps }: Rekam) {
    // Only an explicit false switches off; a message without `on` switches on.
    const nyala = on !== false;
    switch (sv) {
      case 'tampak':
        // A repeated state is no change and must not wake the listeners of "sv-tampak".
        if (nyala === jembatan.tampak) return;
        jembatan.tampak = nyala;
        dispatchEvent(new Event('sv-tampak'));
        return;
      case 'kualitas':
        pengatur.ulang();
        // An unknown level or an unusable rate keeps the current one, so a message may change just
        // one of the two.
        terapkan({
          kualitas: pilihDari(k, TINGKAT_KUALITAS, jembatan.kualitas),
          batasFps: bersihkanFps(fps, jembatan.batasFps),
        });
        return;
      case 'suara':
        jembatan.suara = nyala;
        kontrol?.setSuara?.(nyala);
        return;
      case 'komentar':
        jembatan.komentar = nyala;
        lapis?.strip.setOn(nyala);
    }
  }

  /** Runs before every listener of the game, which then sees the parent's own messages only. */
  function saringPesanInduk(kejadian: MessageEvent) {
    const pesan = bacaPesanInduk(kejadian, asalUi);
    const jenis = String(pesan?.sv);
    const kendali = PESAN_KENDALI.includes(jenis);
    // Without an accepted parent message `pesan` is null and the event ends here. Switches end
    // here too, as do gifts and rules when there is a ticket.
    if (!pesan || kendali || (jembatan.token && PESAN_DATA.includes(jenis))) kejadian.stopImmediatePropagation();
    if (pesan && kendali) coba(() => tangani(pesan));
  }

  function teruskan(pesan: PesanGameMasuk) {
    if (pesan.t === 'tn_tunda') lapis?.pita.pesan(pesan);
    else if (pesan.t === 'tn_chat') lapis?.strip.pesan(pesan);
  }

  async function muatLapis() {
    const [{ pasangPitaTunda }, { pasangStripKomentar }, { lepasJariSaatPergi }] = await Promise.all([
      import('./pita-tunda'),
      import('./strip-komentar'),
      import('./lepas-jari'),
    ]);
    lepasJariSaatPergi();
    lapis = { pita: pasangPitaTunda(), strip: pasangStripKomentar({ on: jembatan.komentar, letak }) };
    // `lapis` is set just before, with no await in between, so no new message can overtake the
    // held ones. `splice(0)` also empties the queue.
    tertahan.splice(0).forEach(teruskan);
  }

  const jembatan: JembatanHp = {
    versi: 1,
    aktif: true,
    game,
    token: bacaToken(game) !== '',
    tampak: query.get('tampak') !== '0',
    batasFps: bersihkanFps(query.get('fps'), 60),
    kualitas: pilihDari(query.get('kualitas'), TINGKAT_KUALITAS, 'sedang'),
    komentar: query.get('komentar') !== '0',
    suara: query.get('suara') !== '0',
    asalUi,
    pasang(baru) {
      kontrol = adalahRekam(baru) ? baru : null;
      // Before the first ready message the controls are only stored, and that message will then
      // list their features.
      if (siapTerkirim) kirimSiap();
      if (kontrol?.fps) pengatur.mulai();
    },
    pesan(pesan) {
      if (!adalahRekam(pesan)) return;
      if (lapis) teruskan(pesan);
      else if (tertahan.length < MAKS_PESAN_TERTAHAN) tertahan.push(pesan);
    },
    ws(kejadian, data) {
      for (const fungsi of pelanggan) {
        try {
          fungsi(kejadian, data);
        } catch {
          // A failing subscriber must not cost the parent its news.
        }
      }
      // `this` must be the bridge here, so `ws` has to be called as its method and not passed on
      // by itself.
      if (kejadian === 'buka') this.kirimUi({ sv: 'sambung', status: 'tersambung' });
      if (kejadian !== 'tutup') return;
      // A missing or unreadable code becomes 0 and is left out of the message: 4001 gives
      // "berhenti" with its code, 0 gives "putus" without one.
      const kode = adalahRekam(data) ? Number(data.kode) || 0 : 0;
      const status = kode === KODE_BERHENTI ? 'berhenti' : 'putus';
      this.kirimUi({ sv: 'sambung', status, ...(kode !== 0 && { kode }) });
    },
    on(kejadian, fungsi) {
      if (kejadian === 'ws') pelanggan.add(fungsi);
    },
    kirimUi: (pesan) => kirimKeInduk(pesan, asalUi),
  };
  globalThis.__svHp = jembatan;

  addEventListener('message', saringPesanInduk, true);
  addEventListener('hashchange', () => {
    // `token` is read once, when the bridge is made, so a new ticket takes effect by loading the
    // page again. Other changes of the fragment are ignored.
    if (!tokenDariHash(location.hash)) return;
    bacaToken(game);
    location.reload();
  });
  muatLapis().catch(laporkan);
  if (query.get('ukur') === '1') {
    import('../ukur').then(({ pasangUkur }) => pasangUkur({ hp: jembatan })).catch(laporkan);
  }
  if (query.get('penuh') === '1') {
    import('../layar-penuh').then(({ pasangPenuh }) => pasangPenuh()).catch(laporkan);
  }
  setelahTergambar(kirimSiap);
  return jembatan;
}
