/** The components that the server may place on the home tab, by selector. */
export const guildBlocks = {
  guild: () => import('./list/guild.component').then(m => m.GuildComponent),
};
