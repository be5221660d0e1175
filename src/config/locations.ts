const INDIA =
  'Agra;Ahmedabad;Ajmer;Amritsar;Aurangabad;Bengaluru;Bhopal;Bhubaneswar;Chandigarh;Chennai;Coimbatore;' +
  'Cuttack;Dehradun;Delhi;Dhanbad;Faridabad;Ghaziabad;Gurugram;Guwahati;Gwalior;Hubballi;Hyderabad;Indore;' +
  'Jabalpur;Jaipur;Jalandhar;Jammu;Jamshedpur;Jodhpur;Kanpur;Kochi;Kolhapur;Kolkata;Kota;Kozhikode;Lucknow;' +
  'Ludhiana;Madurai;Mangaluru;Meerut;Mumbai;Mysuru;Nagpur;Nashik;Navi Mumbai;Noida;Panaji;Patna;Prayagraj;' +
  'Puducherry;Pune;Raipur;Rajkot;Ranchi;Salem;Shillong;Shimla;Siliguri;Solapur;Srinagar;Surat;Thane;' +
  'Thiruvananthapuram;Thrissur;Tiruchirappalli;Udaipur;Vadodara;Varanasi;Vijayawada;Visakhapatnam;Warangal';

const ABROAD =
  'Abu Dhabi, United Arab Emirates;Amsterdam, Netherlands;Auckland, New Zealand;Bangkok, Thailand;' +
  'Berlin, Germany;Chicago, USA;Colombo, Sri Lanka;Dhaka, Bangladesh;Doha, Qatar;Dubai, United Arab Emirates;' +
  'Dublin, Ireland;Johannesburg, South Africa;Kathmandu, Nepal;Kuala Lumpur, Malaysia;London, UK;' +
  'Melbourne, Australia;Muscat, Oman;Nairobi, Kenya;New York, USA;Paris, France;Riyadh, Saudi Arabia;' +
  'San Francisco, USA;Seattle, USA;Singapore;Sydney, Australia;Tokyo, Japan;Toronto, Canada;' +
  'Vancouver, Canada';

/** Larger cities, written as the profile editor stores them. */
export const locationList = [...INDIA.split(';').map((city) => `${city}, India`), ...ABROAD.split(';')].map((name) => ({
  name,
}));
