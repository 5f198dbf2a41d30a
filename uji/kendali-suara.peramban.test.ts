/*
 * Plays each row of the games' sound pages in a browser page and checks that only the group the
 * row stands under can silence it. One function patches the Web Audio prototypes so that
 * connections, started sources and gain values are recorded; another gives each game an adapter
 * that sets levels and plays a row by its key. The patches go in first, because connections made
 * before them would be absent from the record. Each row is played at full level, then one group
 * after another is set to zero, and the groups that cut off a source are compared with the
 * expected one.
 */
import { expect, it } from 'vitest';
import type { LevelSuara } from '../sv-game/shared/suara/katalog';
import type { OpsiBunyi } from '../sv-game/shared/suara/mesin';
import { bukaHalaman } from './peramban';

type Level = Record<string, LevelSuara>;
/**
 * The tracker awaits what `bunyi` returns before it looks for started sources, so an adapter whose
 * sound begins late waits inside that call.
 */
interface MesinUji {
  atur(level: Level): void;
  /** Plays a row of the sound page as the game does. */
  bunyi(kunci: string, langkah: readonly [nama: string, opsi?: OpsiBunyi]): unknown;
}

/**
 * In a page: follows what is started through the audio graph. Every file is there at once, or none with `hilang`; the clock
 * stands where a test puts it, so that no gap and no crowd holds a sound back.
 */
function siapkanPelacak(hilang: boolean) {
  // The patched `currentTime` reads this object, so audio time moves only when `lacak` adds to it.
  const jam = { kini: 1 };
  const tujuan = new Map<AudioNode, Set<AudioNode>>();
  const mulai: AudioNode[] = [];
  /** A gain that was scheduled goes where it was last sent to; an envelope counts as open. */
  const diatur = new Map<AudioParam, number>();

  const { connect, disconnect } = AudioNode.prototype;
  AudioNode.prototype.connect = function (this: AudioNode, ...isi: [AudioNode]) {
    // Only edges between nodes count: a connection into an AudioParam modulates a value and
    // carries no sound to the output. The set keeps a repeated connection single.
    if (isi[0] instanceof AudioNode) tujuan.set(this, (tujuan.get(this) ?? new Set()).add(isi[0]));
    return Reflect.apply(connect, this, isi);
  } as typeof connect;
  AudioNode.prototype.disconnect = function (this: AudioNode, ...isi: []) {
    tujuan.delete(this);
    Reflect.apply(disconnect, this, isi);
  };
  // AudioBufferSourceNode has a `start` of its own, while OscillatorNode inherits one; the
  // assignment puts a wrapper directly on each prototype.
  for (const { prototype } of [AudioBufferSourceNode, OscillatorNode]) {
    const { start } = prototype;
    prototype.start = function (this: AudioBufferSourceNode, ...saat: number[]) {
      mulai.push(this);
      Reflect.apply(start, this, saat);
    };
  }
  for (const nama of ['setTargetAtTime', 'linearRampToValueAtTime'] as const) {
    const asli = AudioParam.prototype[nama];
    // Both methods take the target first and a time second, so one wrapper serves them. With the
    // clock at 61, a ramp to 0 that ends at 62 is recorded, and one that ends at 64 or later is
    // not.
    const ganti = function (this: AudioParam, ...isi: [number, number]) {
      // A recording's own end lies further ahead.
      if (isi[1] < jam.kini + 3) diatur.set(this, isi[0]);
      return Reflect.apply(asli, this, isi);
    };
    Object.assign(AudioParam.prototype, { [nama]: ganti });
  }
  // The audio thread may still give the old value for a moment.
  const { get, set } = Object.getOwnPropertyDescriptor(AudioParam.prototype, 'value')!;
  Object.defineProperty(AudioParam.prototype, 'value', {
    get,
    set(this: AudioParam, nilai: number) {
      diatur.set(this, nilai);
      set?.call(this, nilai);
    },
  });
  Object.defineProperties(BaseAudioContext.prototype, {
    currentTime: { get: () => jam.kini },
    state: { get: () => 'running' },
  });
  // Whatever the bytes, the result is five silent seconds (40,000 samples at 8000 a second), since
  // audibility is judged from the graph and not from samples.
  BaseAudioContext.prototype.decodeAudioData = async () => new AudioBuffer({ length: 40_000, sampleRate: 8000 });
  // Modules loaded with `import()` do not pass through here, so the game code still arrives when
  // each fetch answers 404.
  globalThis.fetch = async () => new Response('x', { status: hilang ? 404 : 200 });

  // A recorded 0 has to win over the node's live value, hence `??`: with `||` a gain just sent to
  // zero would be read from the audio thread again.
  const terbuka = (simpul: AudioNode) =>
    !(simpul instanceof GainNode) || (diatur.get(simpul.gain) ?? simpul.gain.value) !== 0;
  // Follows the recorded edges until one open path reaches the output. `lewat` ends feedback
  // loops, and may be shared between branches because a node that was searched without success
  // needs no second visit.
  const terdengar = (simpul: AudioNode, lewat = new Set<AudioNode>()): boolean => {
    if (simpul instanceof AudioDestinationNode) return true;
    if (lewat.has(simpul) || !terbuka(simpul)) return false;
    lewat.add(simpul);
    return [...(tujuan.get(simpul) ?? [])].some((satu) => terdengar(satu, lewat));
  };
  const tidur = (ms: number) => new Promise((lanjut) => setTimeout(lanjut, ms));

  return {
    tidur,
    /** Names, for each row, the controls that silence it; one that leaves a part of it sounding has a "?". */
    async lacak(mesin: MesinUji, baris: readonly (readonly [kunci: string, langkah: readonly [string, OpsiBunyi?]])[]) {
      const grup = ['mesin', 'benturan', 'splash', 'sirine', 'adu', 'akhir', 'penonton', 'suasana', 'musik'];
      // `utama` is given a level here but is not in `grup`, so the loop below never sets it to
      // zero.
      const penuh: Level = Object.fromEntries(['utama', ...grup].map((satu) => [satu, 2]));
      mesin.atur(penuh);
      const kendali: Record<string, string> = {};
      for (const [kunci, langkah] of baris) {
        // Emptied in place, because the patched `start` functions push into this same array.
        mulai.length = 0;
        // What is loaded when it is first asked for is there the next time.
        for (let i = 0; i < 3 && mulai.length === 0; i++) {
          jam.kini += 60;
          await mesin.bunyi(kunci, langkah);
          if (mulai.length === 0) await tidur(20);
        }
        // A source that cannot be heard even at full level is left out, so that its silence is not
        // credited to a control.
        const suara = mulai.filter((satu) => terdengar(satu));
        // For a silent row the comparison below is 0 < 0 for each group, so the entry stays `bisu`
        // with nothing added.
        kendali[kunci] = suara.length > 0 ? '' : 'bisu';
        for (const satu of grup) {
          // Spreading `penuh` puts the group tested before this one back to full.
          mesin.atur({ ...penuh, [satu]: 0 });
          const sisa = suara.filter((simpul) => terdengar(simpul)).length;
          // If `splash` at zero leaves one of three sources sounding, `splash?` is added. Two
          // groups that both silence a row give their names joined, which matches no single key.
          if (sisa < suara.length) kendali[kunci] += satu + (sisa > 0 ? '?' : '');
        }
        mesin.atur(penuh);
      }
      return kendali;
    },
  };
}

/**
 * The test puts this on `globalThis` in the page. `siapkanMesin` travels there as source text, so
 * it can reach page globals but no variable of this module.
 */
declare const pelacak: ReturnType<typeof siapkanPelacak>;

/** In a page: the sound engine of each game, as it runs there. */
async function siapkanMesin() {
  const { tidur } = pelacak;
  const { createSuara } = await import('/game/shared/suara/mesin.ts');
  const { GRUP_SUARA_SUNGAI } = await import('/game/shared/suara/katalog.ts');
  const { bunyikanLangkah } = await import('/ui/setelan/suara/pemutar/index.ts');

  function bersama(grup?: typeof GRUP_SUARA_SUNGAI): MesinUji {
    const mesin = createSuara({ grup });
    mesin.siap();
    return {
      atur: mesin.atur,
      async bunyi(kunci, [nama, opsi]) {
        // These three rows get a call of their own before the step from the table, which is run
        // for every row.
        if (kunci === 'mesin') mesin.mesin(1, true, true);
        if (kunci === 'gemuruh') mesin.gemuruh(1);
        if (kunci === 'musik') mesin.musik(true, 3);
        bunyikanLangkah(mesin, nama, opsi);
        if (kunci === 'musik' || nama === 'kendaraan') await tidur(150);
        mesin.musik(false);
      },
    };
  }

  async function kanvas25(): Promise<MesinUji> {
    const { buatMikserSuara } = await import('/game/tanjakan/kanvas/suara/index.ts');
    const mikser = buatMikserSuara();
    mikser.siap();
    await tidur(300);
    return {
      atur: mikser.atur,
      async bunyi(kunci) {
        if (kunci === 'gemuruh') return mikser.gemuruh(1);
        if (kunci === 'tnMesin') return mikser.mesin(1, true, true);
        if (kunci.startsWith('tnZona')) return mikser.suasana(kunci);
        if (!kunci.startsWith('tnMusik')) return kunci === 'naikLv' ? mikser.sintesis(kunci) : mikser.bunyi(kunci);
        // Sent for each music row, `false` included, so the choice made for the end music does not
        // carry over to the next row.
        mikser.musikAkhir(kunci === 'tnMusikAkhir');
        mikser.musik(true, 3);
        await tidur(150);
      },
    };
  }

  async function kanvas2d(): Promise<MesinUji> {
    const { buatLapisSuara2d } = await import('/game/tanjakan/tampilan-2d/suara/index.ts');
    const lapis = buatLapisSuara2d();
    lapis.siap();
    await tidur(300);
    return { atur: lapis.atur, bunyi: (kunci) => lapis.bunyi(kunci) };
  }

  async function pentoldaki(): Promise<MesinUji> {
    const { buatMeja } = await import('/game/shared/suara/pemutar/meja.ts');
    const { buatAudioAset } = await import('/game/runtime/kanvas/audio.ts');
    const { AUDIO_PENTOLDAKI } = await import('/game/shared/pentoldaki/audio.ts');
    const { buatBunyi } = await import('/game/pentoldaki/suara/bunyi.ts');
    const { buatLatar } = await import('/game/pentoldaki/suara/latar.ts');
    const { BUS_PENTOLDAKI, SUASANA_TEMA_PENTOLDAKI } = await import('/game/pentoldaki/suara/tabel.ts');
    const ctx = new AudioContext();
    const berkas = buatAudioAset({ folder: '/game/pentoldaki/', tabel: AUDIO_PENTOLDAKI });
    await berkas.muatSemuaAudio(ctx, { musik: true });
    // `bunyi` and `latar` are built on the same `meja`, so its one `atur` is the level control for
    // both.
    const panggung = { meja: buatMeja(ctx, { bus: BUS_PENTOLDAKI }), berkas, jam: () => ctx.currentTime };
    const bunyi = buatBunyi(panggung);
    const latar = buatLatar(panggung);
    return {
      atur: panggung.meja.atur,
      bunyi(kunci) {
        // The table leads from a theme to its sound, but a row knows only the sound, so the theme
        // is looked up backwards.
        const tema = Object.entries(SUASANA_TEMA_PENTOLDAKI).find(([, satu]) => satu === kunci);
        if (tema) latar.tema(tema[0]);
        else if (kunci === 'pdMusik') latar.mulaiMusik();
        else if (kunci === 'pdMusikTegang') latar.tegang(true);
        else bunyi.putar({ kunci: kunci as 'pdPop', paksa: true });
      },
    };
  }

  async function lomba(game: 'kualibelanga' | 'pacu3'): Promise<MesinUji> {
    // Built for either game, because `duaKubu` is created on it and `bunyi` asks for its key list
    // in both.
    const pacu3 = (await import('/game/lomba/pacu3/suara/index.ts')).buatSuaraPacu3();
    const suara =
      game === 'pacu3' ? pacu3 : (await import('/game/lomba/kualibelanga/suara/index.ts')).buatSuaraKualibelanga();
    suara.siap();
    const duaKubu = (await import('/game/lomba/pacu3/duakubu/suara.ts')).buatSuaraDuaKubuPacu3(pacu3);
    if (game === 'pacu3') await duaKubu.muat();
    return {
      atur(level) {
        suara.atur(level);
        duaKubu.atur(level);
      },
      async bunyi(kunci) {
        if (duaKubu.KUNCI.includes(kunci)) return duaKubu.bunyi(kunci);
        if (kunci === 'kbGencet' || kunci === 'lpTegang') return suara.tegang(3);
        if (!kunci.includes('Musik')) return suara.coba(kunci);
        suara.musikAkhir(kunci.endsWith('Akhir'));
        suara.musik(true);
        await tidur(100);
      },
    };
  }

  async function tangga(): Promise<MesinUji> {
    const { buatSuaraTangga } = await import('/game/tangga/suara/index.ts');
    const { AUDIO_ASET, AUDIO_ASET_MELAYANG } = await import('/game/shared/tangga/audio.ts');
    // Changes the imported table in place before the engine is built; an entry under the same key
    // is replaced by the second table's.
    Object.assign(AUDIO_ASET, AUDIO_ASET_MELAYANG);
    const suara = buatSuaraTangga();
    suara.siap();
    return {
      atur: suara.atur,
      bunyi(kunci) {
        if (kunci === 'tgTarik') return suara.tegang(1);
        if (kunci !== 'tgMusik') return suara.coba(kunci);
        suara.musik(true);
        suara.perbarui(0.1);
      },
    };
  }

  async function zombi(): Promise<MesinUji> {
    const { createSuaraZb } = await import('/game/shared/zombi/suara/index.ts');
    const suara = createSuaraZb();
    suara.buka();
    return {
      atur: suara.atur,
      bunyi(kunci) {
        // Drops the first two characters and lowers the next: `zbMusik` becomes `musik`.
        const nama = kunci.charAt(2).toLowerCase() + kunci.slice(3);
        if (nama === 'musik') suara.musik(true);
        // The village around it has no row.
        suara.suasana(false);
        suara.pompa();
        // The name goes to both `aksi` and `momen`, since nothing here tells which of them a row
        // belongs to.
        suara.aksi(nama);
        suara.momen(nama);
      },
    };
  }

  // The keys have to match those of `TABEL_SUARA_GAME`, which the test uses to look them up. They
  // hold functions, so an engine is built only when its game's turn comes.
  return {
    tanjakan: () => bersama(),
    tanjakan25: kanvas25,
    tanjakanPoles: kanvas25,
    tanjakan2d: kanvas2d,
    bendungan: () => bersama(GRUP_SUARA_SUNGAI),
    pacu: () => bersama(GRUP_SUARA_SUNGAI),
    kualibelanga: () => lomba('kualibelanga'),
    pacu3: () => lomba('pacu3'),
    pentoldaki,
    tangga,
    tanggaMelayang: tangga,
    zombi,
  };
}

it.each([
  ['recordings', false],
  ['stand-ins for them', true],
])('moves every sound of every page by the control above it, with %s', { timeout: 300_000 }, async (_, hilang) => {
  const hal = await bukaHalaman();
  // The function is inserted as its source text and called at once, with `hilang` written in as a
  // literal.
  await hal.evaluate(`globalThis.pelacak = (${siapkanPelacak})(${hilang})`);
  await hal.evaluate(`globalThis.siapkanMesin = ${siapkanMesin}`);
  const salah = await hal.evaluate(async (hilang) => {
    const { TABEL_SUARA_GAME } = await import('/ui/setelan/suara/katalog/index.ts');
    const mesin = await siapkanMesin();
    const salah: string[] = [];
    for (const [game, SG] of Object.entries(TABEL_SUARA_GAME)) {
      // Position 0 of a row is its key and position 5 the step that plays it.
      const baris = SG.kelompok.flatMap(({ isi }) => isi.map((satu) => [satu[0], satu[5]] as const));
      const kendali = await pelacak.lacak(await mesin[game as keyof typeof mesin](), baris);
      for (const { key, isi } of SG.kelompok) {
        for (const [kunci] of isi) {
          // A row under `utama` must answer to none of the groups, so its expected entry is empty.
          const harus = key === 'utama' ? '' : key;
          // Without recordings a row may stay silent; with them `bisu` is reported like a wrong
          // control.
          if (kendali[kunci] === harus || (hilang && kendali[kunci] === 'bisu')) continue;
          salah.push(`${game} ${kunci}: ${kendali[kunci] || '-'}, not ${key}`);
        }
      }
    }
    return salah;
  }, hilang);
  expect(salah).toEqual([]);
});
