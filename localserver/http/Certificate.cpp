#include "http/Certificate.h"

#include <cstdint>
#include <openssl/err.h>
#include <openssl/pem.h>
#include <openssl/rand.h>
#include <openssl/x509v3.h>
#include <stdexcept>

namespace localserver {

namespace {

constexpr int kDays = 4000;  // the server may run for years, and clocks may be wrong

void Check(bool done, const char* step) {
  if (!done) throw std::runtime_error(std::string("cannot make the certificate: ") + step);
}

std::shared_ptr<EVP_PKEY> MakeKey() {
  std::shared_ptr<EVP_PKEY> key(EVP_EC_gen("P-256"), EVP_PKEY_free);
  Check(key != nullptr, "key");
  return key;
}

void AddExtension(X509* certificate, X509* issuer, int kind, const char* value) {
  X509V3_CTX context;
  X509V3_set_ctx(&context, issuer, certificate, nullptr, nullptr, 0);
  const std::unique_ptr<X509_EXTENSION, decltype(&X509_EXTENSION_free)> extension(
      X509V3_EXT_conf_nid(nullptr, &context, kind, value), X509_EXTENSION_free);
  Check(extension && X509_add_ext(certificate, extension.get(), -1), value);
}

std::shared_ptr<X509> MakeUnsigned(const char* name, EVP_PKEY* key, int beginsInDays) {
  std::shared_ptr<X509> certificate(X509_new(), X509_free);
  Check(certificate != nullptr, "memory");
  std::uint64_t serial = 0;
  Check(RAND_bytes(reinterpret_cast<unsigned char*>(&serial), sizeof serial) == 1, "serial number");
  X509_set_version(certificate.get(), X509_VERSION_3);
  ASN1_INTEGER_set_uint64(X509_get_serialNumber(certificate.get()), serial >> 1);
  X509_time_adj_ex(X509_getm_notBefore(certificate.get()), beginsInDays, 0, nullptr);
  X509_time_adj_ex(X509_getm_notAfter(certificate.get()), beginsInDays + kDays, 0, nullptr);
  X509_NAME_add_entry_by_txt(X509_get_subject_name(certificate.get()), "CN", MBSTRING_ASC,
                             reinterpret_cast<const unsigned char*>(name), -1, -1, 0);
  Check(X509_set_pubkey(certificate.get(), key), "public key");
  return certificate;
}

void Sign(X509* certificate, X509* issuer, EVP_PKEY* issuerKey) {
  X509_set_issuer_name(certificate, X509_get_subject_name(issuer));
  Check(X509_sign(certificate, issuerKey, EVP_sha256()) > 0, "signature");
}

std::string ToPem(X509* certificate) {
  const std::unique_ptr<BIO, decltype(&BIO_free)> memory(BIO_new(BIO_s_mem()), BIO_free);
  Check(memory && PEM_write_bio_X509(memory.get(), certificate), "text form");
  const char* text = nullptr;
  const long size = BIO_get_mem_data(memory.get(), &text);
  return {text, static_cast<std::size_t>(size)};
}

}  // namespace

Certificates MakeCertificates(int beginsInDays) {
  const auto authorityKey = MakeKey();
  const auto authority = MakeUnsigned("zuzu local server, test authority", authorityKey.get(), beginsInDays);
  AddExtension(authority.get(), authority.get(), NID_basic_constraints, "critical,CA:TRUE,pathlen:0");
  AddExtension(authority.get(), authority.get(), NID_key_usage, "critical,keyCertSign");
  AddExtension(authority.get(), authority.get(), NID_subject_key_identifier, "hash");
  Sign(authority.get(), authority.get(), authorityKey.get());

  Certificates made;
  made.serverKey = MakeKey();
  made.server = MakeUnsigned("localhost", made.serverKey.get(), beginsInDays);
  AddExtension(made.server.get(), authority.get(), NID_basic_constraints, "critical,CA:FALSE");
  AddExtension(made.server.get(), authority.get(), NID_ext_key_usage, "serverAuth");
  AddExtension(made.server.get(), authority.get(), NID_subject_alt_name, "DNS:localhost,IP:127.0.0.1");
  AddExtension(made.server.get(), authority.get(), NID_authority_key_identifier, "keyid");
  Sign(made.server.get(), authority.get(), authorityKey.get());
  made.authority = ToPem(authority.get());
  return made;
}

}  // namespace localserver
