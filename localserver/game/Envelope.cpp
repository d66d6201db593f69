#include "game/Envelope.h"

#include <algorithm>
#include <cstdlib>
#include <openssl/evp.h>
#include <string_view>

namespace localserver {

namespace {

std::string HexDigest(const std::string& body) {
  unsigned char digest[EVP_MAX_MD_SIZE];
  unsigned int size = 0;
  EVP_Digest(body.data(), body.size(), digest, &size, EVP_md5(), nullptr);
  std::string text;
  for (unsigned int i = 0; i < size; ++i) {
    text += "0123456789abcdef"[digest[i] >> 4];
    text += "0123456789abcdef"[digest[i] & 15];
  }
  return text;
}

bool IsNumber(const std::string& text) {
  return !text.empty() && std::all_of(text.begin(), text.end(), [](char c) { return c >= '0' && c <= '9'; });
}

// Reads a text from its start, piece by piece.
class Cursor {
 public:
  Cursor(std::string_view text, const char* what) : text(text), what(what) {}

  bool Skip(std::string_view piece) {
    if (!text.starts_with(piece)) return false;
    text.remove_prefix(piece.size());
    return true;
  }
  void Expect(std::string_view piece) {
    if (!Skip(piece)) {
      throw Violation(std::string(what) + ": expected " + std::string(piece) + " before " +
                      std::string(text.substr(0, 40)));
    }
  }
  std::string Until(std::string_view end) {
    const auto found = text.find(end);
    if (found == text.npos) throw Violation(std::string(what) + ": no " + std::string(end));
    const std::string piece(text.substr(0, found));
    text.remove_prefix(found + end.size());
    return piece;
  }
  bool AtEnd() const { return text.empty(); }

  std::string_view text;

 private:
  const char* what;
};

void AppendUtf8(std::string& text, unsigned long character) {
  if (character < 0x80) {
    text += char(character);
    return;
  }
  const int more = character < 0x800 ? 1 : character < 0x10000 ? 2 : 3;
  constexpr int kFirst[] = {0, 0xc0, 0xe0, 0xf0};
  text += char(kFirst[more] | int(character >> (6 * more)));
  for (int left = more - 1; left >= 0; --left) text += char(0x80 | int(character >> (6 * left) & 0x3f));
}

unsigned long ReadHex(Cursor& cursor) {
  if (cursor.text.size() < 4) throw Violation("parameters: \\u without four digits");
  const unsigned long unit = std::strtoul(std::string(cursor.text.substr(0, 4)).c_str(), nullptr, 16);
  cursor.text.remove_prefix(4);
  return unit;
}

// Reads a JSON string whose opening quote has already been read.
std::string ReadValue(Cursor& cursor) {
  std::string value;
  while (!cursor.Skip("\"")) {
    if (cursor.AtEnd()) throw Violation("parameters: a value does not end");
    if (cursor.Skip("\\u")) {
      unsigned long character = ReadHex(cursor);
      if (character >= 0xd800 && character < 0xdc00 && cursor.Skip("\\u")) {
        character = 0x10000 + ((character - 0xd800) << 10) + (ReadHex(cursor) - 0xdc00);
      }
      AppendUtf8(value, character);
      continue;
    }
    cursor.Skip("\\");
    value += cursor.text.front();
    cursor.text.remove_prefix(1);
  }
  return value;
}

Fields ReadParameters(std::string_view text) {
  Fields parameters;
  Cursor cursor(text, "parameters");
  while (!cursor.AtEnd()) {
    if (!parameters.empty()) cursor.Expect(",");
    cursor.Expect("\"");
    std::string key = cursor.Until("\":\"");
    parameters.emplace_back(std::move(key), ReadValue(cursor));
  }
  return parameters;
}

void CheckQuery(const Fields& query, const Envelope& envelope, const std::string& body) {
  std::string order;
  for (const auto& field : query) order += field.first + ' ';
  const std::string ids = envelope.invocationId.empty() ? "" : "InvocId pol ";
  if (order != "opn " + ids + "lib hash nocache " && order != "opn Node " + ids + "lib hash nocache ") {
    throw Violation("query keys: " + order);
  }
  if (Find(query, "opn") != envelope.operation) throw Violation("opn differs from Op");
  if (Find(query, "InvocId") != envelope.invocationId) throw Violation("InvocId differs from InvocID");
  if (!ids.empty() && Find(query, "pol") != "SingletonGameClient") throw Violation("pol: " + Find(query, "pol"));
  if (Find(query, "lib").empty()) throw Violation("lib is empty");
  if (!IsNumber(Find(query, "nocache"))) throw Violation("nocache is no number");
  if (Find(query, "hash") != HexDigest(body)) throw Violation("hash is not the digest of the body");
}

}  // namespace

Envelope ReadEnvelope(const Request& request) {
  if (request.method != "POST") throw Violation("method " + request.method);
  if (std::any_of(request.body.begin(), request.body.end(), [](char c) { return c < 0; })) {
    throw Violation("the body is not ASCII");
  }
  Envelope envelope;
  Cursor cursor(request.body, "body");
  cursor.Expect("<r Op=\"");
  envelope.operation = cursor.Until("\"");
  if (cursor.Skip(" SID=\"")) envelope.sessionId = cursor.Until("\"");
  if (cursor.Skip(" InvocID=\"")) {
    envelope.invocationId = cursor.Until("\"");
    if (!IsNumber(envelope.invocationId)) throw Violation("InvocID: " + envelope.invocationId);
  }
  cursor.Expect("><![CDATA[{");
  const std::string parameters = cursor.Until("}]]></r>");
  if (!cursor.AtEnd()) throw Violation("body: more after the element");
  CheckQuery(SplitQuery(request.query), envelope, request.body);
  envelope.parameters = ReadParameters(parameters);
  return envelope;
}

}  // namespace localserver
