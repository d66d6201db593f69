#include "avatar/AvatarCustomizationConfig.h"

#include "engine/data/XmlFields.h"

void AvatarCustomizationConfig::Fields(XmlFields& f) {
  f.List("ConfigOptions", "ConfigOption", configOptions);
  f.List("WearableSets", "WearableSet", wearableSetConfig);
}
void AvatarCustomizationConfig::ConfigOption::Fields(XmlFields& f) {
  f.Attribute("id", id);
  f.List("OptionValues", "OptionValue", optionValues);
}
void AvatarCustomizationConfig::OptionValue::Fields(XmlFields& f) {
  f.Attribute("id", id);
  f.Attribute("imageUrl", imageUrl);
  f.Attribute("name", name);
  f.Attribute("spriteName", spriteName);
  f.Attribute("genderOption", genderOption);
}
void AvatarCustomizationConfig::WearableSet::Fields(XmlFields& f) {
  f.Attribute("id", id);
  f.List("FemaleWearableSetValue", "WearableId", femaleWearableSet);
  f.List("MaleWearableSetValue", "WearableId", maleWearableSet);
}
