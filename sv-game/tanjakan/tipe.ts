// The types that the core, the HUD and the views of tanjakan share.
export type * from './tipe-hud';
export type * from './tipe-inti';
export type * from './tipe-pendorong';
