import { modulSultanbola } from '../../../sv-game/shared/roblox';
import { namaPendek } from '../../../sv-game/shared/roblox/medan';
import type { PapanBabak } from '../../../sv-game/shared/roblox/pesan';
import type { Peserta } from '../../roblox/tipe';
import { LAMA_HASIL, type OpsiTiruan, type Tiruan } from './tipe';

const JEDA_TENDANG = 3;
/** The chance of a goal, by the kick's tier. */
const PELUANG_GOL = [0.35, 0.45, 0.55, 0.7, 0.85];
const HASIL_HOST = { host: 'menang', penonton: 'kalah', seri: 'seri' };

interface Antrean {
  siapa: Peserta;
  jenis: string;
  n: number;
  uji?: boolean;
}

type DaftarGol = Map<string, Peserta & { gol: number }>;

const terbanyak = (daftar: DaftarGol, n: number) => [...daftar.values()].sort((a, b) => b.gol - a.gol).slice(0, n);

/** Penalty kicks: one from the queue every few seconds, until a babak has had them all. */
export function buatBabak({ ronde, aturan: awal, pendengar, acak }: OpsiTiruan): Tiruan {
  const { AKSI, URUT_AKSI, pemenangBabak, streakSesudah, bersihPapan } = modulSultanbola;
  const bacaAturan = (aturan: object) => modulSultanbola.clean({ aturan }).aturan;
  let aturan = bacaAturan(awal);
  /** By viewer and kick, in their order; who has kicked and has more goes to the end. */
  const antre = new Map<string, Antrean>();
  const golLive: DaftarGol = new Map();
  let streakKiper = streakSesudah(null, 'seri');
  let fase: PapanBabak['fase'] = 'main';
  let faseT = 0;

  const babakBaru = () => ({
    skor: { host: 0, penonton: 0 },
    gol: new Map() as DaftarGol,
    /** Who has had his kick for joining, and how many for likes. */
    sudahIkut: new Set<string>(),
    dariLike: new Map<string, number>(),
  });
  let babak = babakBaru();
  const ditendang = () => babak.skor.host + babak.skor.penonton;

  function antrekan(baru: Antrean) {
    const kunci = `${baru.jenis}:${baru.siapa.id}`;
    if (baru.n > 0) antre.set(kunci, { ...baru, n: baru.n + (antre.get(kunci)?.n ?? 0) });
  }

  function akhiri() {
    if (fase === 'akhir') return;
    fase = 'akhir';
    faseT = 0;
    const { skor } = babak;
    const menang = pemenangBabak(skor.host, skor.penonton);
    const tiga = terbanyak(babak.gol, 3);
    streakKiper = streakSesudah(streakKiper, menang);
    pendengar.hasil(
      {
        ...{ menang, skor, ronde, streakKiper },
        juara: tiga.map(({ nama }) => nama),
        foto: tiga.map(({ nama, avatar }) => ({ nama, avatar })),
        hasil: tiga.map(({ nama, gol }) => [nama, gol]),
      },
      { hasil: HASIL_HOST[menang], mvp: null },
    );
  }

  function tendang() {
    const [[kunci, giliran]] = antre;
    const { siapa, jenis, uji } = giliran;
    antre.delete(kunci);
    antrekan({ ...giliran, n: giliran.n - 1 });
    if (uji) return;
    const masuk = acak() < PELUANG_GOL[AKSI[jenis].tingkat - 1];
    babak.skor[masuk ? 'penonton' : 'host']++;
    for (const daftar of masuk ? [babak.gol, golLive] : []) {
      daftar.set(siapa.id, { ...siapa, gol: (daftar.get(siapa.id)?.gol ?? 0) + 1 });
    }
    if (ditendang() >= aturan.perBabak) akhiri();
  }

  function papan(): PapanBabak {
    const semua = [...antre.values()];
    const raja = terbanyak(golLive, 5);
    const tampil = [...semua.slice(0, 7).map(({ siapa }) => siapa), ...raja];
    // The kick on the spot waits no longer, and the kicker's further ones come last.
    const giliran = fase === 'main' && semua.shift();
    if (giliran && giliran.n > 1) semua.push({ ...giliran, n: giliran.n - 1 });
    const isi = {
      ke: ditendang(),
      per: aturan.perBabak,
      skorHost: babak.skor.host,
      skorPenonton: babak.skor.penonton,
      tunda: semua.reduce((jumlah, { n }) => jumlah + n, 0),
      antre: semua.slice(0, 6).map(({ siapa, jenis, n }) => [siapa.nama, jenis, n]),
      raja: raja.map(({ nama, gol }) => [nama, gol]),
      giliran: giliran && [giliran.siapa.nama, giliran.jenis],
      streakKiper,
    };
    return {
      fase,
      ronde,
      ...bersihPapan(isi, (nama) => tampil.find((siapa) => namaPendek(siapa.nama) === nama)?.avatar),
    };
  }

  return {
    akhiri,
    papan,
    fase: () => fase,
    atur(baru) {
      aturan = bacaAturan(baru);
    },
    ikut(siapa) {
      if (!babak.sudahIkut.has(siapa.id)) antrekan({ siapa, jenis: URUT_AKSI[0], n: 1 });
      babak.sudahIkut.add(siapa.id);
    },
    aksi({ siapa, kind: jenis, n, gratis, uji }) {
      if (gratis !== 'like') return antrekan({ siapa, jenis, n, uji });
      const sudah = babak.dariLike.get(siapa.id) ?? 0;
      const boleh = Math.max(0, Math.min(n, aturan.likeMaksBabak - sudah));
      babak.dariLike.set(siapa.id, sudah + boleh);
      antrekan({ siapa, jenis, n: boleh });
    },
    langkah(dt) {
      faseT = fase === 'main' && antre.size === 0 ? 0 : faseT + dt;
      if (faseT < (fase === 'main' ? JEDA_TENDANG : LAMA_HASIL)) return;
      faseT = 0;
      if (fase === 'main') return tendang();
      fase = 'main';
      babak = babakBaru();
      ronde++;
    },
  };
}
