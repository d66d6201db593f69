#pragma once
#include "engine/draw/Camera.h"
#include "engine/ui/motion/Animation.h"
#include "engine/ui/templates/TemplateParts.h"
#include "net/records/SponsorPackData.h"

class BundleLoader;
class Texture;

// The scene in which one to three boxes are opened. Animations and effects start `animationDelay` seconds apart, box by
// box.
class SponsorBoxController final : public TemplateParts {
 public:
  // A box with one model for each of four ranks, of which only one is visible.
  class BoxWrapper final : public TemplateParts {
   public:
    void SetTier(SponsorPackData::PackTier tier);  // resets the textures
    void SetTextures(BundleLoader& look);

    Part<Animation> animator{this, "animator"};
    Part<GameObject> fxParent{this, "fxParent"};

   private:
    void Paint(const char* property, const Ref<Texture>& texture);

    PartList<GameObject> bodies{this, "bodies"}, lids{this, "lids"};
  };

  static constexpr int MostBoxes = 3;
  static Ref<SponsorBoxController> Create(int boxCount);

  void SetTrigger(const std::string& name, const std::string& audioEvent = {});
  void PlayEnterFX() { StartRoutine(PlayFX("EnterFX")); }
  void PlayOpenFX() { StartRoutine(PlayFX("OpenFX")); }
  void PlayIdleFX() { StartRoutine(PlayFX("IdleFX")); }
  void PlayCloseFX() { StartRoutine(PlayFX("CloseFX")); }
  void ClearFX();

  Part<Camera> camera{this, "camera"};
  PartList<BoxWrapper> boxes{this, "boxes"};

 private:
  Routine Trigger(std::string name, std::string audioEvent);
  Routine PlayFX(std::string effect);

  Value<float> animationDelay{this, "animationDelay", 0.1F};
  std::vector<Ref<GameObject>> effects;
};
