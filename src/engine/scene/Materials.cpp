#include "engine/scene/Materials.h"

#include "engine/draw/Picture.h"
#include "engine/draw/Texture.h"
#include "engine/object/ProcessWide.h"
#include "engine/ui/templates/Attributes.h"
#include "engine/ui/templates/TemplateFile.h"
#include "engine/ui/templates/TemplateParts.h"
#include "engine/ui/templates/Theme.h"

namespace Materials {
namespace {
// From left to right, with the colours at equal distances.
Picture Gradient(std::span<const std::string> names) {
  constexpr int width = 256;
  std::vector<Color> stops(names.size());
  for (std::size_t i = 0; i < names.size(); ++i) {
    if (!ReadTemplateValue(names[i], stops[i])) return {};
  }
  if (stops.size() < 2) return {};
  Picture picture(width, 1);
  for (int x = 0; x < width; ++x) {
    const float place = float(x) / (width - 1) * float(stops.size() - 1);
    const std::size_t before = std::min(std::size_t(place), stops.size() - 2);
    picture.Set(x, 0, Mix(stops[before], stops[before + 1], place - float(before)));
  }
  return picture;
}

Ref<Texture> MakeTexture(const std::vector<std::string>& words) {
  if (words.empty()) return nullptr;
  const bool isGradient = words.front() == "gradient";
  Picture picture = isGradient
                        ? Gradient(std::span(words).subspan(1))
                        : Picture::Decode(Resources::FindBytes(words.front(), Resources::Kind::Picture).value_or(""));
  if (picture.IsEmpty()) return nullptr;
  auto texture = New<Texture>(std::move(picture), Texture::Access::Readable);
  if (isGradient) texture->SetFilter(Texture::Filter::Smooth);
  if (words.back() == "repeat") texture->SetWrap(Texture::Wrap::Repeat);
  return texture;
}

// The format of a value determines the type of its property.
void ReadProperty(Attributes& read, const std::string& name, Material& material) {
  const std::string text = read.Text(name);
  const auto words = SplitWords(text);
  if (!words.empty() && ReadNumber(words.front())) {
    std::vector<float> numbers = read.Numbers(name);
    if (numbers.size() == 1) return material.SetFloat(name, numbers.front());
    numbers.resize(4);
    material.SetVector(name, {numbers[0], numbers[1], numbers[2], numbers[3]});
  } else if (Color color; ReadTemplateValue(text, color)) {
    material.SetColor(name, color);
  } else if (const auto texture = LoadTexture(text)) {
    material.SetTexture(name, texture);
  } else {
    read.ReportUnreadable(name, text);
  }
}
}  // namespace

Ref<Texture> LoadTexture(const std::string& text) {
  static ProcessWide<std::map<std::string, Weak<Texture>>> inUse;
  Weak<Texture>& known = (*inUse)[text];
  if (Texture* texture = known) return Ref<Texture>(texture);
  auto texture = MakeTexture(SplitWords(text));
  known = texture;
  return texture;
}

Ref<Material> Read(const TemplateNode& node) {
  Attributes read(node);
  Ref<Material> material = read.Has("from") ? Load(read.Text("from")) : New<Material>();
  if (!material) {
    read.ReportUnreadable("from", read.Text("from"));
    material = New<Material>();
  }
  material->name = read.Text("name", material->name);
  material->SetShader(read.Text("shader", material->Shader()));
  if (!Material::HasShader(material->Shader())) read.ReportUnreadable("shader", material->Shader());
  if (read.Has("queue")) material->SetQueue(read.Count("queue"));
  for (const TemplateNode::Attribute& attribute : node.attributes) {
    if (attribute.name.find('_') != std::string::npos) ReadProperty(read, attribute.name, *material);
  }
  read.ReportUnknown();
  return material;
}

Ref<Material> Load(const std::string& path) {
  const TemplateNode* file = TemplateFile::Find(path);
  if (!file) return nullptr;
  auto material = Read(*file);
  if (!file->Find("name")) material->name = path.substr(path.rfind('/') + 1);
  return material;
}
}  // namespace Materials

bool ReadTemplateValue(const std::string& text, Color& into) {
  const auto color = Theme::Now().FindColor(text, false);
  if (color) into = *color;
  return color.has_value();
}
bool ReadTemplateValue(const std::string& text, Ref<Material>& into) { return bool(into = Materials::Load(text)); }
bool ReadTemplateValue(const std::string& text, Ref<Texture>& into) {
  return bool(into = Materials::LoadTexture(text));
}
