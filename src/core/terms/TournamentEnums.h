/*
 * Names what a tournament is, how it is cut and paid out, and where a player stands in it, as a
 * broad status and a finer reason. Some numbers are set by hand: PlayerTournamentStatusReason
 * skips 22, 25 and 26, and a name inserted there renumbers those after it up to the next fixed
 * value. TournamentType uses 1, 2 and 7, the numbers that GameType has for the same names.
 */
#pragma once
#include "engine/data/Enumeration.h"

/* Guest is 0 and thus what a zeroed status means. GetTournamentStatusMessage has a case for each
   of the other values, so a status added here needs one there too, or its message stays empty. */
ENUM(PlayerTournamentStatus, Guest, NotEligible, NotEntered, Entered, NeedsToPlay, MissedCut, Disqualified, Played,
     Over, Forfeited, NeedsToQualify, NotEnteredReadyGoOpen)
ENUM(PlayerTournamentStatusReason, None, QPNotOpen, QPUnlimitedNoScorePosted, QPUnlimitedScorePosted, QPOver,
     GuestNotOpen, GuestOpen, GuestClosed, GuestOver, NotEnteredNotOpen, NotEnteredNotStarted, NotEnteredStarted,
     NotEnteredFull, NotEnteredNoTier, NotEnteredNoCountry, NotEnteredClosed, NotEnteredOver, EnteredNotStarted,
     EnteredForfeitedTourneyNotOver, EnteredDisqualifiedTourneyNotOver, EnteredMissedCutTourneyNotOver,
     EnteredCompletedTourneyWithNoPlayoffNotOver, EnteredPlayedPlayoffTourneyNotOver = 23,
     EnteredCompletedPlayoffTourneyNotOver, EnteredCurrentRoundCompletedNextNotActive = 27,
     EnteredTiedForFirstPlayoffNotActive, EnteredActiveSinglePlayRoundSingleRoundTourney,
     EnteredActiveSinglePlayRoundMultiRoundTourney, EnteredActiveUnlimitedPlayRoundSingleRoundTourneyNoScorePosted,
     EnteredActiveUnlimitedPlayRoundMultiRoundTourneyNoScorePosted, EnteredActiveUnlimitedPlayRoundScorePosted,
     EnteredTiedForFirstPlayoffActive, EnteredForfeitedTourneyOver, EnteredDisqualifiedTourneyOver,
     EnteredMissedCutTourneyOver, EnteredCompletedTourneyOver, NotEnteredNotStartedPrivate, NotEnteredClosedPrivate,
     EnteredMissedCutFollowerTourneyTourneyNotOver, NotEnteredReadyGoOpen,
     EnteredCompletedTourneyReadyGoWithNoPlayoffNotOver, EnteredForfeitedTourneyReadyGoNotOver, NotEnteredNoDateOfBirth,
     NotEnteredTooYoung, NotEnteredTooOld, NotEnteredNoVip, NotEnteredPrivate, NotEnteredInvalidCountry,
     NotEnteredInvalidLocation, NotEnteredNotVerified, EnteredCompletedPlayoffBracketTourneyNotOver)
ENUM(TournamentType, StrokePlay = 1, SkillChallenge, MultiplayerBlitz = 7)
ENUM(TournamentMode, StandAlone = 1, Sequenced, ReadyGo, UserCreatedStandAlone)
ENUM(CutlineType, None, TopPlayers, TopPercent, WithinShotsOfLeader, TopPlayersAndTies, TopPercentAndTies)
ENUM(TournamentPrizeType, Dollars, Credits, PhysicalGoods)
ENUM(TournamentPrizeMethod, Leaderboard = 1, Sweepstakes, Bracket)
ENUM(TournamentRoundType, None, Single, Unlimited)
