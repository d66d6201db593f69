#include "play/aim/meter/PalCounter.h"

#include "core/strings/ZuzuStrings.h"
#include "engine/draw/Texture.h"
#include "engine/ui/Label.h"
#include "engine/ui/TextureWidget.h"
#include "state/game/GameLogic.h"
#include "state/game/GameSession.h"
#include "state/game/session/PlayerGameSession.h"
#include "state/player/PlayerLogic.h"
#include "state/session/SessionLogic.h"
#include "tutorial/state/FTEMode.h"

PalCounter::Pal PalCounter::Show(bool isPutt) {
  constexpr int fewShots = 20;
  const auto& player = PlayerLogic::CurrentPlayer();
  const PlayerGameSession& session = GameLogic::ActiveSession();
  const bool isCounted = player && (isPutt ? player->countRuvizuDidPutts : player->countDoraVezShots);
  const int left = isPutt ? session.RuvizuDidShotsLeft() : session.DoraVezShotsLeft();
  const bool isShown = isCounted && left > 0 && !FTEStatusManager::IsFTE();

  putterDoraVez->SetActive(isShown);
  ruvizuDidSprite->SetActive(isShown && isPutt);
  doraVezSprite->SetActive(isShown && !isPutt);
  putterDoraVezHitsLabel->SetText(ZuzuStrings::shotRuvizuDidHitsLeft() + std::to_string(left));
  putterDoraVezHitsLabel->SetColor(left <= fewShots ? *palWarningColor : colors::White);
  ShowSponsor(isPutt);
  if (!isShown) return Pal::None;
  return isPutt ? Pal::Putter : Pal::Shot;
}

void PalCounter::ShowSponsor(bool isPutt) {
  Texture* advert = GameLogic::Game().ruvizuDidSponsorTexture;
  const bool isShown = isPutt && advert && SessionLogic::HasRuvizuDidAd();
  ruvizuDidSponsorAd->gameObject->SetActive(isShown);
  if (!isShown) return;
  ruvizuDidSponsorAd->SetTexture(advert);
  ruvizuDidSponsorAd->SetNativeSize();
}
