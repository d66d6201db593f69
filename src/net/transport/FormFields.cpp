#include "net/transport/FormFields.h"

#include <stdexcept>

#include "engine/web/WebForm.h"

std::string FormFields::Encode() const {
  WebForm form;
  for (const auto& [name, value] : Pairs()) form.Add(name, value);
  return form.Body();
}

std::string UriQueryBuilder::ToString() const {
  std::string text;
  for (const auto& [name, value] : Pairs()) text += (text.empty() ? '?' : '&') + name + '=' + EscapeUrl(value);
  return text;
}

std::string FillPath(std::string_view format, const std::vector<std::string>& segments) {
  std::string path;
  for (const std::string& segment : segments) {
    const std::size_t hole = format.find("{}");
    if (hole == format.npos) throw std::invalid_argument("more values than places in a path");
    path += format.substr(0, hole);
    // "." and ".." would change the folder, even if escaped. No server uses them as names.
    if (segment != "." && segment != "..") path += EscapeUrl(segment);
    format.remove_prefix(hole + 2);
  }
  return path += format;
}

std::string JoinSegments(const std::vector<std::string>& segments) {
  std::string joined;
  for (const std::string& segment : segments) joined += (joined.empty() ? "" : ",") + EscapeUrl(segment);
  return joined;
}
