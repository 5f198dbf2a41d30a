/*
 * Builds the complete default profile by joining the arena tables, the parts of the other games
 * and the fixed settings for sound, camera and view. Arena parts arrive already cloned, the other
 * parts are cloned here, and the rest are literals made anew on each call.
 */
import { bagianArenaBawaan } from './arena';
import { ATURAN_ROYALE_BAWAAN, HOST_ROYALE_BAWAAN, KUNCI_ZONA_ROYALE } from './aturan';
import { BAGIAN_PELARI, BAGIAN_SANDBOX, BAGIAN_SURVIVAL } from './game-lain';

export { KUNCI_ZONA_ROYALE, TINGKAT_ROYALE_BAWAAN, ZONA_ROYALE } from './aturan';

/**
 * The list runs over two lines, so it is split on runs of whitespace: a split on single spaces
 * would leave the line break inside a name. Space at either end of the text would add an empty
 * name.
 */
const SUARA_ARENA =
  `gift bigGift join heal spawn arrow fireball zap hit cannon mortar orb rocket xbow inferno impact die
  explode thFall victory draw champion roundStart tick whoosh cash siren pop`.split(/\s+/);
const PANEL = ['ronde', 'juara', 'killtop', 'peta', 'feed', 'sorotan', 'host', 'efek'];

/** The profile of the royale games with every default. It shares no object with the tables or with another copy. */
export function setelanRoyaleBawaan() {
  const { teams, gifts, sources, troops, defenses, layout, match } = bagianArenaBawaan();
  // The spread comes first so that the lines after it win: `maxAlive` goes from 80 to 60 and
  // `useTiers` from false to true. It copies only the top level, so tiers, gifts and sources still
  // belong to the table until the clone below.
  const royale = {
    ...ATURAN_ROYALE_BAWAAN,
    maxAlive: 60,
    spawnPerSecond: 6,
    arenas: [...KUNCI_ZONA_ROYALE] as string[],
    useTiers: true,
    host: HOST_ROYALE_BAWAAN,
  };
  // `gta` and `roblox` both contain the royale rules and must be cloned in separate calls.
  // structuredClone keeps shared references within one call, so cloning them together would leave
  // both with the same tiers and gifts.
  return {
    version: 1,
    game: 'arena',
    runner: structuredClone(BAGIAN_PELARI),
    survival: structuredClone(BAGIAN_SURVIVAL),
    gta: structuredClone({ ...BAGIAN_SANDBOX, royale: ATURAN_ROYALE_BAWAAN }),
    roblox: structuredClone({ showStatus: true, royale }),
    savedAt: 0,
    teams,
    gifts,
    bigGift: 1000,
    unknownGift: 'coin',
    sources,
    live: {
      enabled: true,
      port: 3000,
      token: '',
      waPath: '',
      mode: 'solo',
      usernames: '',
      swap: false,
      followServerTeam: true,
      chatJoin: true,
      roomJoin: false,
    },
    viewers: { mode: 'join', autoJoin: true, lockTeam: true, joinToast: true },
    troops,
    defenses,
    layout,
    match,
    audio: {
      muted: false,
      master: 0.8,
      sfx: 0.8,
      music: 0.3,
      musicOn: true,
      sounds: Object.fromEntries(SUARA_ARENA.map((kunci) => [kunci, { on: true, vol: 1 }])),
    },
    camera: {
      style: 'broadcast',
      persp: 0.4,
      tilt: 30,
      mode: 'auto',
      zoom: 1,
      panX: 0,
      panY: 0,
      angle: 0,
      autoRotate: false,
      orbitSpeed: 1,
      orbitZoom: 1.45,
      maxZoom: 2.2,
      shotSeconds: 7,
      smooth: 1,
    },
    view: {
      orientation: 'auto',
      uiScale: 1,
      showFeed: true,
      showLeaderboard: true,
      lbLayout: 'col',
      feedSeconds: 7,
      shake: true,
      spawnFx: true,
      confetti: true,
      showGuide: true,
      guideScale: 1,
      guideMaxH: 0.6,
      pos: { portrait: {}, landscape: {} },
      guideSources: true,
      panel: Object.fromEntries(PANEL.map((kunci) => [kunci, true])),
    },
  };
}

export type ProfilRoyaleBawaan = ReturnType<typeof setelanRoyaleBawaan>;
