export { GuildComponent } from './list/guild.component';
