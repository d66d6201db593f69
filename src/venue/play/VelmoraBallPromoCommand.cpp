/*
 * Runs the banner for the bonus shot: OnRun looks for the promotion and either exits or starts
 * ShowBanner, which fills an owned panel, plays its animation in two steps with a pause between
 * them and then raises OnAnimationComplete.
 */
#include "venue/play/VelmoraBallPromoCommand.h"

#include "core/text/Extensions.h"
#include "data/MediaProvider.h"
#include "data/images/ImageLoader.h"
#include "engine/ui/Label.h"
#include "engine/ui/TextureWidget.h"
#include "engine/ui/motion/PlayTween.h"
#include "shop/promotions/PromoAsset.h"
#include "ui/BasePanel.h"
#include "ui/OwnPanel.h"
#include "ui/tweens/PlayTweenHelper.h"
#include "venue/VelMoraLogic.h"
#include "venue/VelmoraGameSession.h"

static constexpr const char* promoId = "VelmoraBonusBall";

class VelmoraBallPromoPanel final : public BasePanel {
 public:
  Part<PlayTween> animation{this, "animation"};

  // Needs a session, because the shot's number and points come from its rules; the asset supplies
  // only the image.
  void Init(const PromoAsset& asset) {
    const VelmoraGameRules& rules = VelMoraLogic::Session()->rules;
    ImageLoader::Load(this, MediaProvider::GetPromoUrl(asset.assetUrl), texture, ImageLoader::SetActive);
    shotIndexLabel->SetText(IntExtension::ToOrdinal(rules.bonusShotIndex));
    bonusPointLabel->SetText("+" + ToText(rules.bonusShotPoints, "N0"));
  }

 private:
  Part<TextureWidget> texture{this, "texture"};
  Part<Label> shotIndexLabel{this, "shotIndexLabel"}, bonusPointLabel{this, "bonusPointLabel"};
};
PANEL(CreateVelmoraBallPromoPanel, VelmoraBallPromoPanel, "VelMora15thBallPromoPanel", FixedSize)

void VelmoraBallPromoCommand::OnRun() {
  if (VelMoraLogic::FindPromo(promoId)) {
    StartRoutine(ShowBanner());
  } else {
    Exit();
  }
}
Routine VelmoraBallPromoCommand::ShowBanner() {
  const auto panel = OwnPanel(this, CreateVelmoraBallPromoPanel());
  // OnRun starts this routine only after it has found the promotion, so the lookup is dereferenced
  // directly.
  panel->Init(*VelMoraLogic::FindPromo(promoId));
  co_await PlayTweenHelper::PlayTweenAndWaitForFinish(panel->animation, 1);
  co_await Seconds(2);
  co_await PlayTweenHelper::PlayTweenAndWaitForFinish(panel->animation, 2);
  OnAnimationComplete.Raise();
}
