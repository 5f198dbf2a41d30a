import type { SuaraZb } from '../../shared/zombi/suara';
import type { KonteksAksiZombi, PengelolaAksiZombi } from '../aksi';
import type { DuniaZombi } from '../dunia';
import type { HudZombi } from '../hud';
import type { KartuAksiZombi } from '../hud/kartu';
import type { KeadaanZombi, PerTim } from '../inti';
import type { PendukungZombi } from '../pendukung';
import type { AvatarZombi } from './avatar';
import type { RigKameraZombi } from './kamera';

/** All that shows and sounds a round. */
export interface PentasZombi {
  readonly S: Readonly<KeadaanZombi>;
  readonly ctx: KonteksAksiZombi;
  readonly dunia: DuniaZombi;
  readonly kamera: RigKameraZombi;
  /** A round's start may replace a manager: read it anew each time. */
  readonly aksi: PerTim<PengelolaAksiZombi>;
  readonly pendukung: PendukungZombi;
  readonly hud: HudZombi;
  readonly splash: KartuAksiZombi;
  readonly suara: Pick<SuaraZb, 'momen' | 'langkah'> | null;
  readonly avatar: AvatarZombi;
}
