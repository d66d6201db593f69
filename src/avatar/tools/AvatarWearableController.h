#pragma once
#include <filesystem>

#include "avatar/AvatarAssetConfig.h"
#include "engine/draw/Camera.h"
#include "engine/ui/templates/TemplateParts.h"

class AvatarSkeletonAsset;
class LoadAssetsCommand;
class RenderTarget;

// The scene "WearableIcons": fits every piece of apparel on a rig, and writes a picture of it for the screens.
class AvatarWearableController final : public TemplateParts {
 public:
  // How the pieces of one slot are photographed: an object of the scene that is named after the slot.
  struct WearableCamera final : TemplateParts {
    Part<Camera> maleCamera{this, "maleCamera"}, femaleCamera{this, "femaleCamera"};
    Part<GameObject> lightingSetup{this, "lightingSetup", Optional};
    Value<std::string> subMeshesToIgnore{this, "subMeshesToIgnore", ""};  // parts of names, in lower case
    Value<bool> centerInBoundingBox{this, "centerInBoundingBox", false}, frameCamera{this, "frameCamera", false};
    Value<float> frameCameraFactor{this, "frameCameraFactor", 1};
  };
  // An object that is switched on for the wearables with these ids.
  struct ObjectSetup final : TemplateParts {
    Value<std::string> ids{this, "ids", ""};
  };

  std::filesystem::path pathname;                             // output folder
  Value<std::string> itemIdFilter{this, "itemIdFilter", ""};  // parts of ids between commas; empty: all
  Value<bool> ignoreDefaultItems{this, "ignoreDefaultItems", true};
  Value<bool> rendersAndQuits{this, "rendersAndQuits", false};  // renders once all is loaded, then quits

  bool IsReadyToRender() const { return isReadyToRender; }
  void LoadAssets() { StartRoutine(Download()); }
  void RenderAll();

  static bool ShouldRender(WearableSlot slot);
  static WearableSlot FindSlotForItem(std::string_view id);
  static bool ItemBelongsToFemaleAsset(const WearableDef& wearable);

 private:
  struct Item {
    WearableDef def;
    Ref<GameObject> object;
  };

  void Created() override;
  void Started() override { LoadAssets(); }  // not in `Created`, so that a filter can be set first
  Routine Download();
  Routine LoadWearables();
  bool IsWanted(const WearableDef& wearable) const;
  bool IsInFilterList(const std::string& id) const;
  Ref<AvatarSkeletonAsset> MakeRig(LoadAssetsCommand& assets, const AvatarAssetDef* def);
  void CreateWearableObjects(LoadAssetsCommand& assets);
  void Fit(const Item& item);

  const WearableCamera* GetCameraProperty(WearableSlot slot) const;
  GameObject* FindGameObjectSetup(const std::string& id) const;
  void FilterMeshes(const Item& item, const WearableCamera& entry) const;
  void Photograph(const Item& item, const WearableCamera& entry, const std::string& name);

  Part<GameObject> container{this, "container"}, maleSetup{this, "maleSetup"}, femaleSetup{this, "femaleSetup"};
  PartList<WearableCamera> cameras{this, "cameras"};
  PartList<ObjectSetup> itemSpecificLightSetups{this, "itemSpecificLightSetups", Optional};
  Value<int> imageWidth{this, "image_width_lrg", 256}, imageHeight{this, "image_height_lrg", 256};
  Value<std::string> pathSuffix{this, "pathSuffix", "/WebAssets/assets/images/jex/wearables/"};
  Value<std::string> pose{this, "pose", "Builder_Pose"};
  Value<bool> ignoreMeshesWithSkinMaterial{this, "ignoreMeshesWithSkinMaterial", true};

  bool isReadyToRender = false;
  Ref<RenderTarget> renderTextureLarge;
  Ref<AvatarSkeletonAsset> avatarSkeletonAsset, avatarSkeletonAssetFemale;
  std::vector<WearableDef> wearablesToUse;
  std::map<std::string, Item> wearableObjects;  // by the name of their picture
};
