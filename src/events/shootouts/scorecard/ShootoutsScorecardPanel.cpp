/*
 * Fills the shootout page of a scorecard from the session's model and one result. The round is
 * looked up first, and only when it is found does the page swap its loading view for the content
 * and fill the scorecards and the status line.
 */
#include "events/shootouts/scorecard/ShootoutsScorecardPanel.h"

#include "events/shootouts/flow/ShootoutsComponentVisitor.h"
#include "events/shootouts/model/ShootoutsLogic.h"

PANEL(CreateShootoutsScorecardPanel, ShootoutsScorecardPanel, "Shootouts/Scorecard/ShootoutsScorecardPanel", BaseWidth)

void ShootoutsScorecardPanel::Init(ShootoutsComponentVisitor& visitor, const Ref<ShootoutsNavSession>& session,
                                   std::int32_t roundNumber, const ShootoutPlayerResults::Result& result) {
  const ShootoutsModel& model = *session->model;
  const auto* round = model.FindRound(roundNumber);
  // Returning here leaves the loading view and the content as they were, so the page never shows
  // numbers for an unknown round.
  if (!round) {
    return visitor.Fail(ShootoutsComponentVisitor::FailId::InvalidShootoutData,
                        "Can't find round for " + ToText(roundNumber));
  }
  content->SetActive(true);
  loading->SetActive(false);
  ShootoutsLandingState state{.shootoutsNavSession = session, .roundNumber = roundNumber};
  state.mode = ShootoutsLandingState::ModeType::Scorecard;
  scorecards->UpdateComponent(visitor, state);

  // A smaller rank is better: last seen 8 and now 5 gives 8 - 5 = 3 places gained. Without a last
  // seen rank the direction is 0, which shows no arrow.
  const auto lastSeen = ShootoutsLogic::GetLastSeenRank(model.activeShootoutId, roundNumber, result.roundCycle);
  statusEntry->Init({.rank = result.rank,
                     .holesCompleted = result.holesPlayed,
                     .holeCount = round->holeCount,
                     .vsPar = result.totalParScore,
                     .totalScore = result.totalScore,
                     .direction = lastSeen ? *lastSeen - result.rank : 0});
}
