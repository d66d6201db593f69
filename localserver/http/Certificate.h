#pragma once
#include <memory>
#include <openssl/evp.h>
#include <openssl/x509.h>
#include <string>

namespace localserver {

// A certificate authority that exists only while the program runs, and its one certificate, for the loopback. The keys
// are never written to disk. Clients that trust the authority can check the connection as usual.
struct Certificates {
  std::shared_ptr<EVP_PKEY> serverKey;
  std::shared_ptr<X509> server;
  std::string authority;  // PEM
};

Certificates MakeCertificates(int beginsInDays);

}  // namespace localserver
