#include "play/aim/choice/PuttingAids.h"

#include "engine/draw/Texture.h"
#include "engine/ui/TextureWidget.h"
#include "engine/ui/controls/Button.h"
#include "engine/ui/touch/Collider.h"
#include "play/aim/aimer/AimGrid.h"
#include "play/aim/aimer/AimGridController.h"
#include "play/world/objects/RenderObjectController.h"
#include "state/game/GameLogic.h"
#include "state/game/GameSession.h"
#include "state/player/PlayerRules.h"
#include "ui/ClickListener.h"

void PuttingAids::AttachTo(ClickListener& listener) const {
  for (const auto* button : {&pipsHorizontal, &pipsVertical, &previewButton, &greenViewButton, &greenPauseButton}) {
    listener.Attach(static_cast<Button*>(*button));
  }
}

void PuttingAids::FollowGrid() {
  const RenderObjectController* world = RenderObjectController::Instance();
  if (!world || !world->aimGrid || !world->aimGridController) return;
  const bool isPuttingGrid = world->aimGridController->CurrentGridMode() == AimGridController::GridMode::Putt;
  pipParent->SetActive(isPuttingGrid && world->aimGrid->PipsVisible() && !isGreenViewOpen);
  const bool isUpDown = world->aimGrid->CurrentPipDirection() == AimGrid::PipDirection::UpDown;
  pipsVertical->gameObject->SetActive(isUpDown);
  pipsHorizontal->gameObject->SetActive(!isUpDown);
}

void PuttingAids::ShowGreenViewButton(bool isAllowed) {
  greenViewButton->gameObject->SetActive(isAllowed && GameLogic::AdvancedPuttingAvailable() &&
                                         PlayerLogic::IsPlayerPutting());
}
void PuttingAids::ShowGreenViewOpen(bool isOpen) {
  isGreenViewOpen = isOpen;
  greenPauseButton->gameObject->SetActive(isOpen);
  FollowGrid();
}

// The button's clickable area includes a sponsor's picture above it.
void PuttingAids::ShowPreviewButton(bool isShown) {
  constexpr Vector2 buttonArea{196, 68};
  previewButton->gameObject->SetActive(isShown);
  Texture* advert = isShown ? static_cast<Texture*>(GameLogic::Game().puttPreviewTexture) : nullptr;
  previewAd->gameObject->SetActive(advert);
  Rect area{-buttonArea / 2.0F, buttonArea / 2.0F};
  if (advert) {
    previewAd->SetTexture(advert);
    previewAd->SetNativeSize();
    const float half = float(advert->Width()) / 2;
    area = {{-half, area.min.y}, {half, area.max.y + float(advert->Height())}};
  }
  previewButton->gameObject->Find<Collider>()->SetArea(area);
}
