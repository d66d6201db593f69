/*
 * Defines enumerations for tournaments; prize methods start at 1, so Sweepstakes is 2 and 0 is no
 * member.
 */
#pragma once
#include "engine/data/Enumeration.h"

ENUM(PlayerTournamentStatus, Guest, NotEligible, NotEntered, Entered, NeedsToPlay, MissedCut, Disqualified, Played,
     Over, Forfeited, NeedsToQualify, NotEnteredReadyGoOpen)
ENUM(TournamentPrizeMethod, Leaderboard = 1, Sweepstakes, Bracket)
ENUM(TournamentRoundType, None, Single, Unlimited)
