// A browser can't turn the screen, and has no status bar.
export function showUpright() {}

export function showSideways() {}
