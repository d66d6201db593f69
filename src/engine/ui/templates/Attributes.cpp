#include "engine/ui/templates/Attributes.h"

#include <charconv>

#include "engine/ui/templates/Theme.h"

std::vector<std::string> SplitWords(std::string_view text) {
  std::vector<std::string> words;
  for (std::size_t at = 0; at < text.size();) {
    const std::size_t end = std::min(text.find(' ', at), text.size());
    if (end > at) words.emplace_back(text.substr(at, end - at));
    at = end + 1;
  }
  return words;
}
std::optional<float> ReadNumber(std::string_view text) {
  float number = 0;
  const auto [end, error] = std::from_chars(text.data(), text.data() + text.size(), number);
  if (error != std::errc() || end != text.data() + text.size() || !std::isfinite(number)) return std::nullopt;
  return number;
}

const std::string* Attributes::Find(std::string_view name) {
  for (std::size_t i = 0; i < node.attributes.size(); ++i) {
    if (node.attributes[i].name != name) continue;
    if (i < 64) asked |= std::uint64_t(1) << i;
    return &node.attributes[i].value;
  }
  return nullptr;
}

void Attributes::ReportUnreadable(std::string_view name, std::string_view text) const {
  ReportTemplateFault(node,
                      "<" + node.element + "> can't have " + std::string(name) + "=\"" + std::string(text) + "\"");
}
void Attributes::ReportUnknown() const {
  for (std::size_t i = 0; i < node.attributes.size() && i < 64; ++i) {
    if (!(asked >> i & 1)) {
      ReportTemplateFault(node, "<" + node.element + "> knows no attribute \"" + node.attributes[i].name + "\"");
    }
  }
}

std::string Attributes::Text(std::string_view name, std::string missing) {
  const std::string* text = Find(name);
  return text ? *text : missing;
}
bool Attributes::Flag(std::string_view name, bool missing) {
  return Choice(name, missing, {{"yes", true}, {"no", false}});
}
float Attributes::Number(std::string_view name, float missing) {
  const std::string* text = Find(name);
  if (!text) return missing;
  const auto number = ReadNumber(*text);
  if (!number) ReportUnreadable(name, *text);
  return number.value_or(missing);
}
int Attributes::Count(std::string_view name, int missing) {
  const std::string* text = Find(name);
  if (!text) return missing;
  const auto number = ReadNumber(*text);
  if (!number || *number != std::floor(*number) || std::abs(*number) > 1e9f) {
    ReportUnreadable(name, *text);
    return missing;
  }
  return int(*number);
}
float Attributes::Units(std::string_view name, float missing) {
  const std::string* text = Find(name);
  if (!text) return missing;
  const auto number = ReadNumber(*text);
  if (!number) ReportUnreadable(name, *text);
  return number ? *number * node.unit : missing;
}
std::vector<float> Attributes::Numbers(std::string_view name) {
  std::vector<float> all;
  const std::string* text = Find(name);
  if (!text) return all;
  for (const std::string& word : SplitWords(*text)) {
    const auto number = ReadNumber(word);
    if (!number) ReportUnreadable(name, *text);
    all.push_back(number.value_or(0));
  }
  return all;
}
std::vector<float> Attributes::AllUnits(std::string_view name) {
  std::vector<float> all = Numbers(name);
  for (float& number : all) number *= node.unit;
  return all;
}
Vector2 Attributes::Pair(std::string_view name, const Vector2& missing) {
  const auto both = AllUnits(name);
  if (both.empty()) return missing;
  return {both[0], both.size() > 1 ? both[1] : both[0]};
}
std::optional<Color> Attributes::FindColor(std::string_view name) {
  const std::string* text = Find(name);
  if (!text) return std::nullopt;
  const auto color = Theme::Now().FindColor(*text, node.chalk);
  if (!color) ReportUnreadable(name, *text);
  return color;
}
std::vector<std::string> Attributes::Words(std::string_view name) {
  const std::string* text = Find(name);
  return text ? SplitWords(*text) : std::vector<std::string>();
}
