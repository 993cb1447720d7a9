// Replaces parts of a package that the app never uses.
module.exports = () => ({ ok: true });
