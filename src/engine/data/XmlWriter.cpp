#include "engine/data/XmlWriter.h"

static std::string Escaped(std::string_view text) {
  std::string escaped;
  for (const char c : text) {
    switch (c) {
      case '&': escaped += "&amp;"; break;
      case '<': escaped += "&lt;"; break;
      case '>': escaped += "&gt;"; break;
      case '"': escaped += "&quot;"; break;
      case '\n': escaped += "&#10;"; break;  // would be read as a blank in an attribute
      case '\t': escaped += "&#9;"; break;
      case '\r': escaped += "&#13;"; break;
      default:
        if (static_cast<unsigned char>(c) >= ' ') escaped += c;  // XML has no form for the other control characters
    }
  }
  return escaped;
}

void XmlWriter::StartLine() {
  if (isTagOpen) xml += '>';
  isTagOpen = false;
  if (isIndented && !hasText && !xml.empty()) xml.append("\n").append(open.size(), '\t');
}

void XmlWriter::Begin(std::string_view name) {
  StartLine();
  xml.append("<").append(name);
  open.emplace_back(name);
  isTagOpen = true;
  hasText = false;
}

void XmlWriter::End() {
  const std::string name = std::move(open.back());
  open.pop_back();
  if (isTagOpen) {
    xml += " />";
    isTagOpen = false;
  } else {
    StartLine();
    xml.append("</").append(name).append(">");
  }
  hasText = false;
}

void XmlWriter::Text(std::string_view value) {
  if (value.empty()) return;
  if (isTagOpen) xml += '>';
  isTagOpen = false;
  hasText = true;
  xml += Escaped(value);
}

void XmlWriter::AddAttribute(std::string_view name, std::string_view value) {
  xml.append(" ").append(name).append("=\"").append(Escaped(value)).append("\"");
}

std::string XmlWriter::ValueText(const DateTime& value) {
  std::string text = ToText(value, "yyyy-MM-ddTHH:mm:ss");
  if (value.Ticks() % TimeSpan::PerSecond != 0) text += "." + ToText(value, "fffffff");
  return value.GetKind() == DateTime::Kind::Utc ? text + "Z" : text;
}
