// In place of what a package brings along and nobody here uses.
module.exports = () => ({ ok: true });
