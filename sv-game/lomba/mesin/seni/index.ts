// What a race's art sets are built with. Like the drawing kit, it needs no race.

export * from './aset';
export * from './bingkai-foto';
export * from './garis-finis';
export * from './rakit';
export * from './sprite';
export * from './strip';
