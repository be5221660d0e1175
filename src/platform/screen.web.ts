// No-ops: browsers can't rotate the screen and have no status bar.
export function showUpright() {}

export function showSideways() {}
