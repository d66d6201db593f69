/*
 * Fills the world with the figures, clubs and balls of the active game. Clubs load in parallel
 * with the figures, but are handed out once both are there, since each club needs a figure to
 * receive it. Balls follow, and their trail effects are attached in one batch. The two loaders
 * report into separate fields, which ShowProgress combines.
 */
#include "play/world/objects/LoadRenderObjectsCommand.h"

#include "avatar/LoadAvatarCommand.h"
#include "avatar/model/AvatarGameController.h"
#include "data/FilesAwaited.h"
#include "play/shot/ball/BallController.h"
#include "play/world/objects/RenderObjectController.h"
#include "play/world/objects/RenderObjectPlayers.h"
#include "play/world/objects/TrailEffects.h"
#include "shop/equipment/EquipmentDefRepository.h"
#include "shop/equipment/models/LoadClubsCommand.h"
#include "state/game/GameLogic.h"
#include "state/game/GameSession.h"
#include "state/game/session/PlayerGameSession.h"
#include "state/player/Player.h"

namespace {
// Clubs whose definition can't be found are left out. Loading and handing out both use this list,
// so they agree on which clubs exist.
std::vector<std::shared_ptr<const ClubDef>> EquippedClubDefs(const PlayerGameSession& player) {
  std::vector<std::shared_ptr<const ClubDef>> defs;
  for (const ClubItem& club : player.equippedClubs) {
    if (auto def = EquipmentDefRepository::Find<ClubDef>(club.id)) defs.push_back(std::move(def));
  }
  return defs;
}

// Players with the same effect share the colour of the first of them who has one. Once an effect has an event's colour,
// further ball sets' colours are ignored, and each effect is tinted with the colour found for it, if any.
std::vector<TrailEffects::Dressing> DressingsOfBallSets(const GameSession& game) {
  std::vector<std::pair<BallController*, const BallTrailEffectConfig::BallTrailEffect*>> effects;
  std::map<std::string, std::optional<Color>> startColors;  // by effect
  bool isFromEvent = false;
  for (const auto& player : game.playerGameSessions) {
    const std::string& ballSetId = player->equippedBallSet.id;
    const auto* effect = TrailEffects::Find(TrailEffects::IdOfBallSet(ballSetId));
    if (!effect) continue;
    // The ball is found by user id, so LoadBalls must have added the balls before this runs.
    effects.emplace_back(RenderObjectController::Instance()->players->FindBallController(player->player->userId),
                         effect);
    std::optional<Color>& color = startColors[effect->id];
    if (color) continue;
    color = TrailEffects::EventColor(ballSetId);
    isFromEvent = isFromEvent || color;
    // Say A's effect has a red ball set, then B's effect has a gold event colour, then C's effect
    // has no event colour. A keeps red, B gets gold, and C's effect stays without a colour.
    if (!isFromEvent) color = TrailEffects::ColorOfBallSet(ballSetId);
  }

  std::vector<TrailEffects::Dressing> dressings;
  for (const auto& [ball, effect] : effects) {
    // Decided in a second pass, because a later player's event colour also switches on the tint
    // for the effects of earlier players.
    const bool isTinted = isFromEvent || effect->matchTrailStartColor;
    dressings.push_back({Ref<BallController>(ball), effect->effects, isTinted ? startColors[effect->id] : std::nullopt,
                         isFromEvent || effect->matchTrailStartColorForChildren});
  }
  return dressings;
}
}  // namespace

Routine LoadRenderObjectsCommand::RunInternal() {
  const FilesAwaited awaited;
  // The shared pointer keeps the game alive across the waits below.
  const auto game = GameLogic::ActiveGameSession();
  RenderObjectController::Init();
  co_await NextFrame();                         // RenderObjectController creates its objects in its first frame
  const auto clubs = StartLoadingClubs(*game);  // in parallel with the figures
  co_await LoadAvatars(game);
  co_await clubs->Wait();
  GiveClubs(*game, *clubs);
  // The loader must last until GiveClubs has fetched the assets from it.
  clubs->Destroy();
  co_await LoadBalls(game);
}

// With the figures at 1 and the clubs at 0.5 this reports 0.75. Balls and trails have no share, so
// 1 can be reached before the command ends.
void LoadRenderObjectsCommand::ShowProgress() { onProgress.Raise((avatarProgress + clubProgress) / 2); }

Routine LoadRenderObjectsCommand::LoadAvatars(std::shared_ptr<GameSession> game) {
  // A copy, so that index i below still belongs to the same player after the wait, even if the
  // game's list changes meanwhile.
  const auto players = game->playerGameSessions;
  std::vector<LoadAvatarCommand::PlayerAsset> looks;
  for (const auto& player : players) {
    looks.push_back(std::make_shared<const PlayerAvatarAsset>(PlayerAvatarAsset::For(*player->player)));
  }
  const auto loading = LoadAvatarCommand::Create(this, looks, /*combineSkinnedMeshes=*/false, /*applyWearables=*/true);
  loading->onProgress.Add(this, [this](float progress) {
    avatarProgress = progress;
    ShowProgress();
  });
  const auto loaded = co_await Call(loading);
  for (std::size_t i = 0; i < players.size(); ++i) {
    RenderObjectController::Instance()->players->AddAvatar(players[i], loaded->skeletonAvatarAssets.at(i));
  }
}

Ref<LoadClubsCommand> LoadRenderObjectsCommand::StartLoadingClubs(const GameSession& game) {
  auto loader = LoadClubsCommand::Create(this);
  for (const auto& player : game.playerGameSessions) {
    for (const auto& club : EquippedClubDefs(*player)) loader->Add(*club);
  }
  loader->OnProgress().Add(this, [this](float progress) {
    clubProgress = progress;
    ShowProgress();
  });
  // Started after the clubs and the progress handler have been added, so that neither is missed.
  loader->Run();
  return loader;
}
void LoadRenderObjectsCommand::GiveClubs(const GameSession& game, LoadClubsCommand& clubs) {
  for (const auto& player : game.playerGameSessions) {
    auto* figure = RenderObjectController::Instance()->players->FindAvatarGameController(player->player->userId);
    if (!figure) continue;
    for (const auto& club : EquippedClubDefs(*player)) figure->AddClubAsset(clubs.GetClubAsset(club));
  }
}

Routine LoadRenderObjectsCommand::LoadBalls(std::shared_ptr<GameSession> game) {
  for (const auto& player : game->playerGameSessions) {
    RenderObjectController::Instance()->players->AddBall(player->player->userId);
  }
  const auto dressings = DressingsOfBallSets(*game);
  if (!dressings.empty()) co_await TrailEffects::Attach(LoadAssetsCommand::Create(this), dressings);
}
