#pragma once
#include <memory>
#include <string>
#include <vector>

#include "engine/data/Enumeration.h"
#include "engine/object/ProcessWide.h"

class XmlFields;

// The options that players can choose for their avatar: "AvatarCustomizationConfig.xml".
struct AvatarCustomizationConfig {
  static constexpr const char* XmlName = "AvatarCustomizationConfig";

  NESTED_ENUM(BodyPart, Face, Skin, Shirt, Pants, Hats, Gloves, Shoes, Hair, HairColor, Gender, Hand)
  NESTED_ENUM(GenderOption, All, MaleOnly, FemaleOnly)

  struct OptionValue {
    std::string id, imageUrl, name, spriteName;
    GenderOption genderOption = GenderOption::All;
    void Fields(XmlFields& f);
  };
  struct ConfigOption {
    BodyPart id = BodyPart::Face;
    std::vector<OptionValue> optionValues;  // the first one replaces unknown values
    void Fields(XmlFields& f);
  };
  struct WearableSet {
    std::string id;
    std::vector<std::string> femaleWearableSet, maleWearableSet;
    void Fields(XmlFields& f);
  };

  std::vector<ConfigOption> configOptions;
  std::vector<WearableSet> wearableSetConfig;
  void Fields(XmlFields& f);

  static inline ProcessWide<std::shared_ptr<const AvatarCustomizationConfig>> instance;  // null until loaded
};
