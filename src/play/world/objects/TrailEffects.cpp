/*
 * Looks up the trail effects and colours of ball sets and date events, and attaches effects to
 * balls once their assets are loaded. `Attach` queues the assets of all dressings in one loader,
 * waits for it, and then lets `PutOn` instantiate them ball by ball. A ball's removal count, taken
 * before the wait, shows whether its dressing is still current.
 */
#include "play/world/objects/TrailEffects.h"

#include "core/config/MobileConfigPlay.h"
#include "core/text/Extensions.h"
#include "data/LoadAssetsCommand.h"
#include "play/shot/ball/BallController.h"
#include "shop/equipment/BallColorTransform.h"
#include "shop/equipment/BallSetDef.h"
#include "shop/equipment/BallSetLogic.h"
#include "state/game/rules/BallEffects.h"

namespace TrailEffects {
// Returns null for an empty id, and also while there is no config.
const BallTrailEffectConfig::BallTrailEffect* Find(const std::string& id) {
  const auto& config = *BallTrailEffectConfig::instance;
  return config && !id.empty() ? config->FindById(id) : nullptr;
}

std::string IdOfBallSet(const std::string& ballSetId) {
  const auto ballSet = BallSetLogic::GetBallSetById(ballSetId);
  return ballSet ? ballSet->ballParams.trailEffect : "";
}

// `trailColor` is the key of a colour transform rather than a colour, and the result is that
// transform's background colour. An unknown ball set, an empty key or an unknown transform gives
// no colour.
std::optional<Color> ColorOfBallSet(const std::string& ballSetId) {
  const auto ballSet = BallSetLogic::GetBallSetById(ballSetId);
  if (!ballSet || ballSet->ballParams.trailColor.empty()) return {};
  const auto transform = BallColorTransformRepository::Find(ballSet->ballParams.trailColor);
  return transform ? std::optional(transform->BgColor()) : std::nullopt;
}

// `hex` selects the event's field to read, so both public functions share the checks for a missing
// event and an empty field.
static std::optional<Color> ColorOfEvent(const std::string& id, std::string MobileConfig::DateEvent::* hex) {
  const MobileConfig::DateEvent* event = GameLogic::GetDateEvent(id);
  if (!event || (event->*hex).empty()) return {};
  return HexColorHelper::HexToRGB(event->*hex);
}
std::optional<Color> EventColor(const std::string& id) {
  return ColorOfEvent(id, &MobileConfig::DateEvent::ballEffectHexColor);
}
std::optional<Color> EventBallColor(const std::string& id) {
  return ColorOfEvent(id, &MobileConfig::DateEvent::ballHexColor);
}

static void PutOn(const Dressing& dressing, LoadAssetsCommand& loader) {
  const auto& [ball, assets, startColor, tintsChildren] = dressing;
  for (const SimpleAssetDef& asset : assets) {
    const Ref<GameObject> effect = loader.Instantiate(asset, nullptr);
    // One asset that can't be instantiated doesn't keep the ball's other effects from being
    // attached.
    if (!effect) continue;
    if (startColor) {
      ball->AttachTrailEffect(effect, *startColor, tintsChildren);
    } else {
      ball->AttachTrailEffect(effect);
    }
  }
}

// The parameters are held by value because the routine goes on after its caller has returned.
// Every `ball` must be set at the start, as it is used before the wait.
Routine Attach(Ref<LoadAssetsCommand> loader, std::vector<Dressing> dressings) {
  loader->importance = Importance::Decoration;
  std::vector<int> removalsBefore;
  for (const Dressing& dressing : dressings) {
    removalsBefore.push_back(dressing.ball->TrailEffectRemovals());
    for (const SimpleAssetDef& asset : dressing.assets) loader->Add(asset);
  }
  co_await loader->RunAndWait();
  // Skip balls whose effects were replaced during the download.
  for (std::size_t i = 0; i < dressings.size(); ++i) {
    const Ref<BallController>& ball = dressings[i].ball;
    if (ball && ball->TrailEffectRemovals() == removalsBefore[i]) PutOn(dressings[i], *loader);
  }
  loader->Destroy();
}
}  // namespace TrailEffects
