import type { BusGift } from '../../runtime/bus-gift';
import { coba } from '../../runtime/coba';
import { gabungSejenis } from '../../runtime/keadaan';
import type { KabarGift } from '../tipe';
import { buatDorongan } from './dorong';
import { buatPotret, gabungAntreBus, type PotretTanjakan, periksaPotret, pulihkanAdu, salinAdu } from './potret';
import { type AlurRonde, type BagianInti, slotBerisi } from './ronde';

export interface BagianPulihkan extends BagianInti {
  alur: AlurRonde;
  bus: BusGift;
  /** Lets the gifts act that came since the last frame. */
  ambilGift(): void;
}

/** Takes the round into a snapshot and goes on from one. */
export function buatPemulih({ G, L, antre, adu, papan, effects, win, alur, bus, ambilGift }: BagianPulihkan) {
  const { S } = G;
  /** Gifts of the page before this one whose givers are still to be named. */
  let kabar: KabarGift[] = [];

  /** In the order in which they would have come, or who has waited long would wait anew. */
  function belumDibaca() {
    const semua = [...kabar];
    // A name that cannot be kept must not cost the round.
    coba(() => semua.push(...(L.belumDibaca?.() ?? []), ...(G.hud.belumDibaca?.() ?? [])));
    return semua;
  }

  function susulkan() {
    if (kabar.length === 0) return;
    kabar = kabar.filter((satu) => {
      if (L.susulkan) return L.susulkan(satu) === false;
      coba(() => G.hud.susulkan?.(satu));
      return false;
    });
  }

  function potret(): PotretTanjakan | null {
    if (S.fase === 'hasil') {
      for (const entri of bus.drain() ?? []) {
        S.masuk += entri.n;
        gabungAntreBus(S.antreBus, entri);
      }
    } else ambilGift();
    // A new arena length waits for the next round; until then the stored one must give the road that is driven on.
    const panjangArena = G.track?.panjang ?? S.aturan.panjangArena;
    return buatPotret({
      S: { ...S, aturan: { ...S.aturan, panjangArena } },
      t: G.t,
      tim: G.tim,
      car: G.car,
      pickups: G.jeriken.flatMap(({ ambil }, i) => (ambil ? [i] : [])),
      pushes: S.pushes,
      slot: antre.potretSlot(S.pushes),
      bawa: S.bawa,
      tertunda: effects.tertunda(),
      papan: papan.potret(),
      kabar: belumDibaca(),
      adu: salinAdu(adu.st),
    });
  }

  function pulihkanMobil({ roda, ...mobil }: PotretTanjakan['car']) {
    const { car } = G;
    if (!car) return;
    Object.assign(car, mobil);
    for (const [i, isi] of car.roda.entries()) Object.assign(isi, gabungSejenis(roda[i], isi));
  }

  function dariPotret(masuk: unknown) {
    const p = periksaPotret(masuk);
    if (!p) return false;
    effects.bersihkan();
    S.simpan = [];
    S.antreBus = [];
    const { aturan, ...ronde } = p.S;
    Object.assign(S.aturan, aturan);
    Object.assign(G.tim, p.tim);
    S.ronde = ronde.ronde - 1;
    alur.mulai();
    Object.assign(S, ronde);
    S.pushes = p.pushes.map(buatDorongan);
    S.bawa = p.bawa;
    G.t = p.t;
    pulihkanMobil(p.car);
    for (const i of p.pickups) if (G.jeriken[i]) G.jeriken[i].ambil = true;
    antre.pulihkanSlot(slotBerisi(p.slot, S.pushes));
    papan.pulihkan(p.papan);
    kabar = p.kabar;
    pulihkanAdu(adu.st, p.adu);
    for (const { kind, n, names, siapa, koin } of p.tertunda) {
      effects.trigger(kind, n, names, '', null, siapa ?? null, true, koin);
    }
    win.simpan();
    G.perisai = S.perisaiS > 0;
    L.pulih?.();
    if (S.fase === 'hasil') G.hud.hasil?.(S.hasil, S.win, S.dataHasil);
    return true;
  }

  return { potret, dariPotret, susulkan };
}
