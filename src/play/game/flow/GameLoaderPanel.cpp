/*
 * Sets up the loading screen's parts for the tutorial, single-player or multiplayer case. Only the
 * tutorial goes on to `ShowCards`, which replaces the advert with the course card after five
 * seconds.
 */
#include "play/game/flow/GameLoaderPanel.h"

#include "data/MediaProvider.h"
#include "data/images/ImageLoader.h"
#include "state/game/GameLogic.h"

PANEL(CreateGameLoaderPanel, GameLoaderPanel, "Game/GameLoaderPanel", BaseWidth)

void GameLoaderPanel::Load() {
  const bool isTutorial = loadType == LoadType::FTE;
  adUnit->SetActive(isTutorial);
  courseCard->SetActive(false);
  broughtToYouBy->SetActive(false);
  loading->SetActive(!isTutorial && !GameLogic::IsMultiplayer());
  noClick->SetActive(!GameLogic::IsMultiplayer());
  if (isTutorial) StartRoutine(ShowCards());
}

Routine GameLoaderPanel::ShowCards() {
  constexpr double advertSeconds = 5;
  ImageLoader::Load(this, MediaProvider::AddNoCacheQueryParam(MediaProvider::GetGameLoaderUrl("FTELoaderPromo.png")),
                    adTexture);
  co_await Seconds(advertSeconds);
  // Without a chosen course the card falls back to "PH8". If that isn't configured either, the
  // advert simply stays up.
  const auto* course = playCourse ? playCourse : CourseConfig::Instance().FindByCourseId("PH8");
  if (!course) co_return;
  adUnit->SetActive(false);
  courseCard->SetActive(true);
  courseSelector->Init(*course, GameType::None);
}
