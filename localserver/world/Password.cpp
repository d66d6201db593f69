/*
 * Compares passwords and turns them into salted PBKDF2 digests. A password holds its clear text,
 * its stored text or both. Is compares with the clear text if there is one and otherwise stretches
 * the attempt with the stored salt, while Stored makes salt and digest on first use and keeps
 * them.
 */
#include "Password.h"

#include <openssl/crypto.h>
#include <openssl/evp.h>
#include <openssl/rand.h>
#include <stdexcept>

#include "common/Text.h"

namespace localserver {

static constexpr std::size_t kDigestBytes = 32, kSaltBytes = 16;
static constexpr int kStretchRounds = 100'000;

static unsigned char* BytesOf(std::string& text) { return reinterpret_cast<unsigned char*>(text.data()); }

static std::string Stretch(const std::string& password, std::string salt) {
  std::string digest(kDigestBytes, '\0');
  // The salt goes in as its hexadecimal text, so Is can pass on the part before the colon as it
  // stands.
  if (!PKCS5_PBKDF2_HMAC(password.data(), static_cast<int>(password.size()), BytesOf(salt),
                         static_cast<int>(salt.size()), kStretchRounds, EVP_sha256(), kDigestBytes, BytesOf(digest))) {
    throw std::runtime_error("no digest");
  }
  return salt + ":" + ToHex(digest);
}

Password Password::FromStored(std::string stored) {
  Password password;
  password.stored = std::move(stored);
  return password;
}

bool Password::Is(const std::string& attempt) const {
  if (IsNone()) return false;
  const std::string& known = clear.empty() ? stored : clear;
  const std::string tried = clear.empty() ? Stretch(attempt, stored.substr(0, stored.find(':'))) : attempt;
  // CRYPTO_memcmp reads known.size() bytes of both texts, so the sizes must match first. Its time
  // doesn't tell where they differ.
  return tried.size() == known.size() && CRYPTO_memcmp(tried.data(), known.data(), known.size()) == 0;
}

const std::string& Password::Stored() const {
  if (clear.empty() || !stored.empty()) return stored;
  std::string salt(kSaltBytes, '\0');
  if (RAND_bytes(BytesOf(salt), kSaltBytes) != 1) throw std::runtime_error("no random numbers");
  return stored = Stretch(clear, ToHex(salt));
}

std::string Digest(const std::string& key) {
  std::string digest(kDigestBytes, '\0');
  EVP_Digest(key.data(), key.size(), BytesOf(digest), nullptr, EVP_sha256(), nullptr);
  return ToHex(digest);
}

}  // namespace localserver
