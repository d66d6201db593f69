#pragma once
#include "engine/data/Enumeration.h"

// The events that the game server pushes. Events whose code has no record are skipped.
ENUM(EventCode, Activate, Deactivate, Quit, End, Start, Join, Turn, TextMessage, Data, Kicked = 10,
     PropertyChanged = 12, Buddy, ReservedSlots, Status = 50, Invitation, Match, Poll, News, Announcement,
     Presence = 57, InvitationCanceled, LoginResponse = 70, RegisterResponse, Renamed, GameSetup = 101, ShotHitBall,
     ShotLoadComplete, ShotStart, FirstTurn, GameEnd, ShotLoadTimeout, HitBallTimeout, InventoryChanged,
     EquippedBallSetChanged, ResumableGame, MultiplayerResume, DropRequest, DropResponse, Welcome, Propose = 117,
     ProposeResponse, CreditBalanceChanged, NewUrgentMessage, HoleConceded, PuttConceded, NewLevel,
     CountryClubInvitation, ObjectiveCompleted, PowerUpChanged, UserInfoChanged, PlayerOutOfGame,
     SkinsChallengeAccepted, SkinsChallengeSet, PickedUpBall, BlitzChallengeAccepted, BlitzChallengeSet, OnlineMessage,
     NewTier, ShotGimme = 137, BattleClosed = 140, BattleActive, ClashEventClosed, CoinBalanceChanged = 145,
     HeadToHeadChallenge = 147, VelmoraGamePending, VelmoraGameStart, PrivateMessage, PublicMessage, WhisperMessage,
     BroadcastShotSetup, KickedBeforeAccept, BroadcastNewLevel, BroadcasePowerupChanged, BroadcastTeamSelect,
     VelmoraGameJoin, VelmoraGameEnd, VelmoraPlayerData = 161, VelmoraRejoinGame, VelmoraWaitingForPlayers,
     VelmoraGameModeratorChanged = 165, TournamentHitBallTimeout, TurfWarStatusChange = 168, TurfWarEnded,
     GearPackPurchaseConfirmation, GearItemPurchaseConfirmation, NewItemInboxItem, ItemInboxItemDeleted,
     PlayerConsentRequiresAction, ShootoutPlayerAssigned, TieredSpenderProgress = 178, WatchedVideoAd,
     WinnersCircleShotEvent = 182, AchievementUpdateEvent = 185, GoalUpdateEvent, CCGoalUpdateEvent,
     CountryClubMilestoneUpdate, SharedFlagUpdate, GameStateTransit, TournamentRoundClosed = 200)
