#include "engine/web/WebForm.h"

#include <random>

static bool IsPlain(char c) {
  return (c >= 'a' && c <= 'z') || (c >= 'A' && c <= 'Z') || (c >= '0' && c <= '9') || c == '-' || c == '_' ||
         c == '.' || c == '~';
}
std::string EscapeUrl(std::string_view text) {
  static constexpr char digits[] = "0123456789ABCDEF";
  std::string escaped;
  for (const char c : text) {
    if (IsPlain(c)) {
      escaped += c;
    } else {
      const auto byte = static_cast<unsigned char>(c);
      escaped += {'%', digits[byte >> 4], digits[byte & 15]};
    }
  }
  return escaped;
}
static int HexDigit(char c) {
  if (c >= '0' && c <= '9') return c - '0';
  if (c >= 'a' && c <= 'f') return c - 'a' + 10;
  if (c >= 'A' && c <= 'F') return c - 'A' + 10;
  return -1;
}
std::string UnescapeUrl(std::string_view text) {
  std::string plain;
  for (std::size_t i = 0; i < text.size(); ++i) {
    if (text[i] == '%' && i + 2 < text.size() && HexDigit(text[i + 1]) >= 0 && HexDigit(text[i + 2]) >= 0) {
      plain += char(HexDigit(text[i + 1]) * 16 + HexDigit(text[i + 2]));
      i += 2;
    } else {
      plain += text[i] == '+' ? ' ' : text[i];
    }
  }
  return plain;
}

static std::string FormEscape(std::string_view text) {
  std::string escaped;
  for (const char c : text) escaped += c == ' ' ? "+" : EscapeUrl({&c, 1});
  return escaped;
}
// Escapes a name for its quotes in a header line of a multipart body.
static std::string Quoted(std::string_view text) {
  std::string quoted = "\"";
  for (const char c : text) quoted += c == '"' ? "%22" : c == '\r' ? "%0D" : c == '\n' ? "%0A" : std::string(1, c);
  return quoted + '"';
}

void WebForm::Add(std::string name, std::string value) {
  fields.push_back({std::move(name), std::move(value), {}, {}});
}
void WebForm::AddFile(std::string name, std::string content, std::string fileName, std::string type) {
  if (boundary.empty()) {
    std::random_device random;
    boundary = "part";
    for (int i = 0; i < 4; ++i) boundary += std::to_string(random());
  }
  fields.push_back({std::move(name), std::move(content), std::move(fileName), std::move(type)});
}

std::string WebForm::ContentType() const {
  return boundary.empty() ? "application/x-www-form-urlencoded" : "multipart/form-data; boundary=" + boundary;
}
std::string WebForm::Body() const {
  std::string body;
  for (const Field& field : fields) {
    if (boundary.empty()) {
      if (!body.empty()) body += '&';
      body += FormEscape(field.name) + '=' + FormEscape(field.value);
      continue;
    }
    body += "--" + boundary + "\r\nContent-Disposition: form-data; name=" + Quoted(field.name);
    if (!field.type.empty()) body += "; filename=" + Quoted(field.fileName) + "\r\nContent-Type: " + field.type;
    body += "\r\n\r\n" + field.value + "\r\n";
  }
  return boundary.empty() ? body : body + "--" + boundary + "--\r\n";
}
