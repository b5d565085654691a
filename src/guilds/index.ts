export { GuildComponent } from './list/guild.component';
export { guildRules } from './rules/rules';
export { auditOutcome } from './detail/posts';
